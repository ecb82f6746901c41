import { useState } from 'react';

import { cancelAdminOrderBodyNoteMax, moveAdminOrderWindowBodyNoteMax } from '@/api/admin-orders/admin-orders.zod';
import type { AdminOrderDetail } from '@/api/types/adminOrderDetail';
import { useTranslation } from '@/core/format/translation';
import { apiRefusedField } from '@/core/server/failure';
import { adminOrderQueries } from '@/features/orders/rules/orderQueries';
import { useChange } from '@/ui/model/useChange';
import { useDialog } from '@/ui/model/useDialog';

/** What a dialog of the order page sends. */
export type OrderStep = {
  send: (note: string) => Promise<AdminOrderDetail>;
  /** Shown on success. */
  toast: string | ((order: AdminOrderDetail) => string);
};

/** A function, since reading one of these constants runs their file, which builds all schemas and takes a while. */
const longestNote = (subject: unknown) =>
  subject === 'move' || subject === 'again' ? moveAdminOrderWindowBodyNoteMax : cancelAdminOrderBodyNoteMax;

const BLANK = { choice: '', note: '', submitted: false, refusals: 0 };

export type OrderForm<Subject> = ReturnType<typeof useOrderForm<Subject>>;

/** A dialog of the order page: staff choose something and write a note that says why. */
export function useOrderForm<Subject>(byStatus: Record<number, string>, fallback: string) {
  const { t } = useTranslation();
  const change = useChange(adminOrderQueries);
  // The subject stays while the dialog fades.
  const [form, setForm] = useState<typeof BLANK & { subject?: Subject }>(BLANK);
  const dialog = useDialog<Subject>(fallback, {
    byStatus,
    reasonOf: (failure) =>
      apiRefusedField(failure, 'note') ? t('validation.tooLong', { count: longestNote(form.subject) }) : null,
  });
  const edit = (part: Partial<typeof BLANK>) => setForm((before) => ({ ...before, ...part }));
  const note = form.note.trim();
  const requiredUnless = (given: string) => (form.submitted && !given ? t('validation.required') : null);

  return {
    // Scrolls to the missing note, which a long list of windows may have pushed out of sight.
    modal: { ...dialog.modal, endOn: form.refusals },
    subject: form.subject,
    open: (subject: Subject) => {
      setForm({ ...BLANK, subject });
      dialog.open(subject);
    },
    choice: form.choice,
    choose: (choice: string) => edit({ choice }),
    choiceError: requiredUnless(form.choice),
    note: { value: form.note, onChange: (typed: string) => edit({ note: typed }), error: requiredUnless(note) },
    submit: async ({ send, toast }: OrderStep, needsChoice = true) => {
      edit({ submitted: true });
      dialog.clear();
      if (!note || (needsChoice && !form.choice)) return edit({ refusals: form.refusals + 1 });
      await dialog.send(() => change({ send: () => send(note), toast }));
    },
  };
}
