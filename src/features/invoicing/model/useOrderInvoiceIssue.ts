import type { AdminOrderDetail } from '@/api/types/adminOrderDetail';
import { useBuyerDraft } from '@/features/invoicing/model/useBuyerDraft';

/** The buyer of the invoice that a delivered order still owes. */
export function useOrderInvoiceIssue(order: Pick<AdminOrderDetail, 'total' | 'currency' | 'billing'> | undefined) {
  return useBuyerDraft(order);
}
