import { getDownloadInvoicingDocumentQueryKey } from '@/api/invoicing/invoicing';
import type { DocumentFormat } from '@/api/types/documentFormat';
import type { Voucher } from '@/api/types/voucher';
import { fileTarget, printTarget } from '@/features/invoicing/rules/voucherFiles';

/** For staff. */
export const documentFile = (voucher: Voucher, format: DocumentFormat) =>
  fileTarget(panelDocumentPath(voucher, format), voucher, format);

export const documentPrint = (voucher: Voucher) => printTarget(panelDocumentPath(voucher, 'pdf'), voucher, 'page');

const panelDocumentPath = ({ electronic_document_id }: Voucher, format: DocumentFormat) =>
  getDownloadInvoicingDocumentQueryKey(electronic_document_id, format)[0];
