import type { ReactNode } from 'react';
import type { FieldPath } from 'react-hook-form';

import { useTranslation } from '@/core/format/translation';
import { Caption } from '@/design/Caption';
import { FormModal } from '@/ui/dialogs/FormModal';
import { TextEntry } from '@/ui/fields/Entries';
import type { Editor } from '@/ui/model/useEditor';

type Account = { full_name: string; email: string };

type Props<Values extends Account> = {
  editor: Pick<Editor<unknown, Values>, 'fields' | 'modal'>;
  texts: Record<'title' | 'email' | 'hint', string>;
  /** Further fields, besides name and e-mail. */
  children: ReactNode;
};

/** Creates an account for somebody else, who gets a temporary password. */
export function NewAccountForm<Values extends Account>({ editor: { fields, modal }, texts, children }: Props<Values>) {
  const { t } = useTranslation();
  const entry = (name: keyof Account) => ({ ...fields, name: name as FieldPath<Values> });
  return (
    <FormModal {...modal} title={texts.title}>
      <TextEntry {...entry('full_name')} label={t('name')} />
      <TextEntry {...entry('email')} label={texts.email} kind="email" />
      {children}
      <Caption>{texts.hint}</Caption>
    </FormModal>
  );
}
