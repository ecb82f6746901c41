import ArrowLeft from 'lucide-react-native/icons/arrow-left';

import { useTranslation } from '@/core/translation';
import { IconButton } from '@/design/IconButton';
import { HOME_PATH } from '@/shell/paths';
import { useBack } from '@/shell/useBack';

type Props = {
  /** Where it leads from a page that was opened by its address. */
  to?: string;
  /** Takes the place of going back. */
  onPress?: () => void;
};

export function BackButton({ to = HOME_PATH, onPress }: Props) {
  const { t } = useTranslation();
  const back = useBack(to);
  return <IconButton icon={ArrowLeft} label={t('back')} onPress={onPress ?? back} />;
}
