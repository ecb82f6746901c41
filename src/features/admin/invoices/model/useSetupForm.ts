import type { Control, FieldValues } from 'react-hook-form';
import type { output, ZodObject, ZodType } from 'zod';

import { useTranslation } from '@/core/translation';
import { useInvoicingDialog } from '@/features/invoicing/model/useInvoicingDialog';
import type { InvoicingAction } from '@/features/invoicing/rules/failures';
import { useDraftForm } from '@/ui/model/useDraftForm';

type Schema = ZodObject<Record<string, ZodType>>;

/** What a form's fields are bound by. */
export type Fields<Draft extends FieldValues> = { control: Control<Draft>; schema: Schema };

type Options<Subject, Draft, Body extends Schema> = {
  action: InvoicingAction;
  schema: Body;
  blank: Draft;
  /** What it holds when it opens, where that isn't blank. */
  draftOf?: (subject: Subject) => Partial<Draft> | undefined;
  verb: 'create' | 'save';
  /** Gets only what the schema knows of the draft. */
  save: (subject: Subject, body: output<Body>) => Promise<unknown>;
  /** The form closes after it. */
  onSaved: () => unknown;
};

/** A form of the issuer or the places; `modal` is all but the title of a `FormModal`. */
export function useSetupForm<Subject, Draft extends FieldValues, Body extends Schema>(
  options: Options<Subject, Draft, Body>,
) {
  const { action, schema, blank, draftOf, verb, save, onSaved } = options;
  const { t } = useTranslation();
  const form = useDraftForm(schema, blank);
  const dialog = useInvoicingDialog<Subject>(action);
  const submit = form.handleSubmit((draft) => dialog.send((subject) => save(subject, schema.parse(draft)), onSaved));

  return {
    subject: dialog.subject,
    fields: { control: form.control, schema } satisfies Fields<Draft>,
    /** Replaces what it holds, and forgets what was wrong with that. */
    fill: (draft: Draft) => form.reset(draft),
    open: (subject: Subject) => {
      form.reset({ ...blank, ...draftOf?.(subject) });
      dialog.open(subject);
    },
    modal: {
      ...dialog.modal,
      secondary: { label: t('cancel'), onPress: dialog.close },
      primary: { label: t(verb), onPress: submit },
    },
  };
}
