import ArrowLeft from 'lucide-react-native/icons/arrow-left';

import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { useBack } from '@/shell/frame/useBack';
import { HOME_PATH } from '@/shell/navigation/paths';

type Props = {
  /** Where it leads if there is no page to go back to. */
  to?: string;
  /** Called instead of going back. */
  onPress?: () => void;
};

export function BackButton({ to = HOME_PATH, onPress }: Props) {
  const { t } = useTranslation();
  const back = useBack(to);
  return <IconButton harmless icon={ArrowLeft} label={t('back')} onPress={onPress ?? back} />;
}
