import { translate as t } from '@/core/format/translation';
import { buyerVoucherBadge, productBadge, stepBadge, stockBadge, voucherBadge } from '@/ui/model/badges';

const rejected = { voided: false, status: 'rejected' } as const;

test.each([
  ['a voided document, whatever became of it', voucherBadge(t, { ...rejected, voided: true }), 'Anulado', 'neutral'],
  ['a refused document, to its issuer', voucherBadge(t, rejected), 'Rechazado', 'danger'],
  ['a refused document, to its buyer', buyerVoucherBadge(t, 'rejected'), 'En revisión', 'warning'],
  ['nothing left, with no threshold', stockBadge(t, { stock: 0, low_stock_threshold: 0 }), '0 de 0', 'danger'],
  ['less than the threshold', stockBadge(t, { stock: 2, low_stock_threshold: 3 }), '2 de 3', 'warning'],
  ['just the threshold', stockBadge(t, { stock: 3, low_stock_threshold: 3 }), '3 de 3', 'neutral'],
  ['a hidden product', productBadge(t, { variants: ['M'], active: false }), 'No visible', 'neutral'],
  ['what a store does next', stepBadge(t, 'courierComing'), 'Viene un motorizado', 'info'],
])('%s', (_, badge, label, tone) => {
  expect(badge).toMatchObject({ label, tone });
});

test('a product without variants is never shown as visible', () => {
  expect(productBadge(t, { variants: [], active: true }).tone).toBe('warning');
});
