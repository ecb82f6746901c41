import { DocumentFormat } from '@/api/types/documentFormat';
import type { RideLayout } from '@/api/types/rideLayout';
import type { Voucher } from '@/api/types/voucher';
import { translate, type Translate } from '@/core/format/translation';
import { PDF_MIME, XML_MIME } from '@/core/mime';

export const VOUCHER_FORMATS = Object.values(DocumentFormat);

const MIMES: Record<DocumentFormat, string> = { pdf: PDF_MIME, xml: XML_MIME };

/** A file to download or print, with its path for `apiImage`. */
export type DownloadTarget = { path: string; name: string; mime: string };

export type NamedVoucher = Pick<Voucher, 'kind' | 'number'>;

export const voucherFileLabel = (t: Translate, { kind, number }: NamedVoucher, format: DocumentFormat) =>
  t(`invoicing:download.${kind}.${format}`, { number });

export const fileTarget = (path: string, voucher: NamedVoucher, format: DocumentFormat): DownloadTarget => ({
  path,
  name: voucherFileName(voucher, format),
  mime: MIMES[format],
});

/** `path` leads to the PDF. */
export const printTarget = (path: string, voucher: NamedVoucher, layout: RideLayout): DownloadTarget => ({
  path: `${path}?${new URLSearchParams({ layout })}`,
  name: voucherFileName(voucher, 'pdf', layout),
  mime: PDF_MIME,
});

function voucherFileName({ kind, number }: NamedVoucher, format: DocumentFormat, layout: RideLayout = 'page') {
  const ticket = layout === 'ticket' ? `-${translate('invoicing:fileName.ticket')}` : '';
  return `${translate(`invoicing:fileName.${kind}`)}-${number}${ticket}.${format}`;
}
