import ChevronRight from 'lucide-react-native/icons/chevron-right';
import Eye from 'lucide-react-native/icons/eye';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';

/** The button that opens the product page. */
export function MoreDetails({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <ActionButton
      blink
      size="sm"
      tone="secondary"
      icon={Eye}
      trailingIcon={ChevronRight}
      label={t('product:details')}
      onPress={onPress}
      className="max-w-full gap-xs self-start pr-sm pl-md"
    />
  );
}
