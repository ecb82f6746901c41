import FileSpreadsheet from 'lucide-react-native/icons/file-spreadsheet';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';

export function SheetButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return <ActionButton tone="secondary" icon={FileSpreadsheet} label={t('sheets:open')} onPress={onPress} />;
}
