import Pencil from 'lucide-react-native/icons/pencil';
import Trash from 'lucide-react-native/icons/trash-2';
import type { ReactNode } from 'react';

import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { HStack } from '@/design/HStack';

type Props = {
  onEdit?: () => void;
  /** The caller has to ask for confirmation. */
  onDelete?: () => void;
  /** Puts the buttons in a column, which leaves more width to the text. */
  stacked?: boolean;
  children?: ReactNode;
};

/** The buttons that edit and delete a row. */
export function RowActions({ onEdit, onDelete, stacked, children }: Props) {
  const { t } = useTranslation();
  return (
    <HStack className={`items-center justify-end gap-sm ${stacked ? 'flex-col' : ''}`}>
      {children}
      {onEdit && <IconButton icon={Pencil} label={t('edit')} onPress={onEdit} />}
      {onDelete && <IconButton icon={Trash} tone="danger" label={t('delete')} onPress={onDelete} />}
    </HStack>
  );
}
