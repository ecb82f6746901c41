import type { ComponentProps, ReactNode } from 'react';
import type { Control, FieldPath } from 'react-hook-form';

import { useTranslation } from '@/core/translation';
import { Caption } from '@/design/Caption';
import { FormModal } from '@/ui/dialogs/FormModal';
import { FormField } from '@/ui/fields/FormField';
import { TextField } from '@/ui/fields/TextField';

type Account = { full_name: string; email: string };

type Props<Values extends Account> = {
  modal: { isOpen: boolean; onClose: () => void; failure: string | null };
  form: { control: Control<Values>; schema: ComponentProps<typeof FormField>['schema'] };
  texts: Record<'title' | 'email' | 'hint', string>;
  onCreate: () => unknown;
  /** What this kind of account has besides its name and address. */
  children: ReactNode;
};

/** Makes an account for somebody else, who gets a temporary password for it. */
export function NewAccountForm<Values extends Account>({ modal, form, texts, onCreate, children }: Props<Values>) {
  const { t } = useTranslation();
  const entry = (name: keyof Account) => ({ ...form, name: name as FieldPath<Values> });
  return (
    <FormModal
      {...modal}
      title={texts.title}
      secondary={{ label: t('cancel'), onPress: modal.onClose }}
      primary={{ label: t('create'), onPress: onCreate }}
    >
      <FormField {...entry('full_name')} label={t('name')} render={(field) => <TextField {...field} />} />
      <FormField {...entry('email')} label={texts.email} render={(field) => <TextField {...field} kind="email" />} />
      {children}
      <Caption>{texts.hint}</Caption>
    </FormModal>
  );
}
