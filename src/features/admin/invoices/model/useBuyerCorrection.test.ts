import { act, waitFor } from '@testing-library/react-native';

import type { Voucher } from '@/api/types/voucher';
import { useBuyerCorrection } from '@/features/admin/invoices/model/useBuyerCorrection';

import { renderModel } from '../../../../../test/renderModel';

const DEAR = { total: '5000.00', currency: 'USD', buyer_kind: 'final_consumer', buyer_email: null } as Voucher;

test('above the cap an invoice has to name its buyer, a credit note never', async () => {
  const desk = await renderModel(() => ({
    invoice: useBuyerCorrection({ ...DEAR, kind: 'invoice' }),
    creditNote: useBuyerCorrection({ ...DEAR, kind: 'credit_note' }),
  }));
  await waitFor(() => expect(desk.model.invoice.fields.capNotice).not.toBeNull());
  expect(desk.model.invoice.problem).toBeNull();

  act(() => expect([desk.model.invoice.ready(), desk.model.creditNote.ready()]).toEqual([false, true]));
  expect(desk.model.invoice.problem).toMatch('no puede ir a consumidor final');
  expect(desk.model.creditNote.body()).toEqual({ billing: { kind: 'final_consumer' }, email: null });
});
