import { getDownloadOrderDocumentQueryKey } from '@/api/orders/orders';
import type { DocumentFormat } from '@/api/types/documentFormat';
import type { Voucher } from '@/api/types/voucher';
import { fileTarget } from '@/features/invoicing/rules/voucherFiles';

/** For the customer who placed the order. */
export const orderVoucherFile = (orderId: string, voucher: Voucher, format: DocumentFormat) =>
  fileTarget(getDownloadOrderDocumentQueryKey(orderId, voucher.electronic_document_id, format)[0], voucher, format);
