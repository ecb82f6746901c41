import type { ReactNode } from 'react';

import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { Text } from '@/design/Text';
import { Card } from '@/ui/blocks/Card';
import { Fact } from '@/ui/blocks/Fact';
import { FormModal } from '@/ui/dialogs/FormModal';

type Props = {
  title: string;
  password: string;
  label?: string;
  hint: string;
  onClose: () => void;
  /** Tells whose password it is. */
  children: ReactNode;
};

/** Shows a temporary password, the only time that anybody can read it. Open as long as it is mounted. */
export function PasswordPanel({ title, password, label, hint, onClose, children }: Props) {
  const { t } = useTranslation();
  const secret = (
    <Card tone="well" pad="md">
      <Text selectable size="display" className="text-center">
        {password}
      </Text>
    </Card>
  );
  return (
    // A new key for each password: the tap that closed the last dialog can't close the next one as well.
    <FormModal
      key={password}
      isOpen
      onClose={onClose}
      title={title}
      secondary={{ label: t('close'), onPress: onClose }}
    >
      {children}
      {label ? <Fact label={label} value={secret} /> : secret}
      <Caption>{hint}</Caption>
    </FormModal>
  );
}
