import Pencil from 'lucide-react-native/icons/pencil';
import Trash from 'lucide-react-native/icons/trash-2';
import type { ReactNode } from 'react';

import { useTranslation } from '@/core/format/translation';
import { IconButton } from '@/design/buttons/IconButton';
import { HStack } from '@/design/HStack';

type Props = {
  onEdit?: () => void;
  /** Asking first is up to the caller. */
  onDelete?: () => void;
  /** One under the other, beside a text that needs the width. */
  stacked?: boolean;
  children?: ReactNode;
};

/** What can be done with a row. */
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
