import { getDownloadCounterCreditNoteQueryKey, getDownloadCounterInvoiceQueryKey } from '@/api/counter/counter';
import type { DocumentFormat } from '@/api/types/documentFormat';
import { fileTarget, type NamedVoucher, printTarget } from '@/features/invoicing/rules/voucherFiles';

export const saleInvoiceFile = (saleId: string, voucher: NamedVoucher, format: DocumentFormat) =>
  fileTarget(saleInvoicePath(saleId, format), voucher, format);

export const returnCreditNoteFile = (returnId: string, voucher: NamedVoucher, format: DocumentFormat) =>
  fileTarget(returnCreditNotePath(returnId, format), voucher, format);

/** The counter prints on the till's roll. */
export const saleInvoicePrint = (saleId: string, voucher: NamedVoucher) =>
  printTarget(saleInvoicePath(saleId, 'pdf'), voucher, 'ticket');

export const returnCreditNotePrint = (returnId: string, voucher: NamedVoucher) =>
  printTarget(returnCreditNotePath(returnId, 'pdf'), voucher, 'ticket');

const saleInvoicePath = (saleId: string, format: DocumentFormat) =>
  getDownloadCounterInvoiceQueryKey(saleId, format)[0];

const returnCreditNotePath = (returnId: string, format: DocumentFormat) =>
  getDownloadCounterCreditNoteQueryKey(returnId, format)[0];
