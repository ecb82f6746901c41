import type { PickupPoint } from '@/api/types/pickupPoint';
import type { VendorApplication } from '@/api/types/vendorApplication';
import type { VendorDocument } from '@/api/types/vendorDocument';
import { VendorDocumentType } from '@/api/types/vendorDocumentType';
import { formatDateTime } from '@/core/format/dates';
import { formatBytes, formatPercent } from '@/core/format/numbers';
import type { Translate } from '@/core/format/translation';
import { joined } from '@/core/format/wording';
import { fileExtension, PDF_MIME } from '@/core/mime';
import { queriesUnder } from '@/core/server/queriesUnder';

type Pickup = Pick<VendorApplication, 'pickup_line' | 'pickup_reference' | 'pickup_latitude' | 'pickup_longitude'>;

export const VENDOR_DOCUMENT_KINDS = Object.values(VendorDocumentType);

const aboutApplications = queriesUnder('/api/vendors', '/api/admin/vendors');

/** The tax authority's answer is slow to come, and nothing that is decided here changes it. */
export const applicationQueries: typeof aboutApplications = (read) =>
  aboutApplications(read) && !String(read.queryKey[0]).endsWith('/registry');

/** Null until it is marked on the map. */
export function pickupPlace(application: Pickup): PickupPoint | null {
  const { pickup_latitude: latitude, pickup_longitude: longitude } = application;
  if (latitude === null || longitude === null) return null;
  return { line: application.pickup_line ?? '', reference: application.pickup_reference ?? '', latitude, longitude };
}

export const paperworkWords = (t: Translate, kinds: readonly VendorDocumentType[]) =>
  kinds.map((kind) => t(`vendorApproval:kind.${kind}`)).join(', ');

export const documentCaption = (t: Translate, { mime_type, byte_size, created_at }: VendorDocument) =>
  joined(
    t(mime_type === PDF_MIME ? 'vendorApproval:admin.documentPdf' : 'vendorApproval:admin.documentPhoto'),
    formatBytes(byte_size),
    formatDateTime(created_at),
  );

export const documentFileName = (t: Translate, store: string, { type, mime_type }: VendorDocument) =>
  t('vendorApproval:admin.documentFile', {
    kind: t(`vendorApproval:kind.${type}`),
    store,
    extension: fileExtension(mime_type),
  });

/** For an application that staff have approved or rejected. */
export function reviewCaption(t: Translate, decision: Pick<VendorApplication, 'reviewer_name' | 'reviewed_at'>) {
  const { reviewer_name: name, reviewed_at } = decision;
  const date = formatDateTime(reviewed_at ?? '');
  return name ? t('vendorApproval:admin.reviewedBy', { name, date }) : t('vendorApproval:admin.decided', { date });
}

export const storeMarginCaption = (t: Translate, rate: string | null) =>
  rate === null
    ? t('vendorApproval:admin.byCategory')
    : t('vendorApproval:admin.ownMargin', { rate: formatPercent(rate) });
