import type { DocumentFormat } from '@/api/types/documentFormat';
import { getDownloadMembershipInvoiceQueryKey } from '@/api/vendor-membership/vendor-membership';
import { fileTarget, type NamedVoucher } from '@/features/invoicing/rules/voucherFiles';

/** The invoice of a membership payment, for its store. */
export const feeInvoiceFile = (paymentId: string, voucher: NamedVoucher, format: DocumentFormat) =>
  fileTarget(getDownloadMembershipInvoiceQueryKey(paymentId, format)[0], voucher, format);
