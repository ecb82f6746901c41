import ChevronLeft from 'lucide-react-native/icons/chevron-left';
import ChevronRight from 'lucide-react-native/icons/chevron-right';

import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';

type Props = { label: string; onBack: () => void; onForward: () => void; canBack: boolean; canForward: boolean };

/** For a list with pages, `pageSteps` returns all props. */
export function Pager({ label, onBack, onForward, canBack, canForward }: Props) {
  const { t } = useTranslation();
  return (
    <HStack className="items-center justify-center gap-md">
      <IconButton icon={ChevronLeft} label={t('previous')} disabled={!canBack} onPress={onBack} />
      <Text size="label" className="text-center text-app-text-muted tabular-nums">
        {label}
      </Text>
      <IconButton icon={ChevronRight} label={t('next')} disabled={!canForward} onPress={onForward} />
    </HStack>
  );
}
