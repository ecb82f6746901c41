import type { AdminOrderDetail } from '@/api/types/adminOrderDetail';
import { DocumentKind } from '@/api/types/documentKind';
import { DocumentStatus } from '@/api/types/documentStatus';
import type { InvoicingStatus } from '@/api/types/invoicingStatus';
import type { Voucher } from '@/api/types/voucher';
import type { Translate } from '@/core/format/translation';
import { queriesUnder } from '@/core/server/queriesUnder';

export const DOCUMENT_KINDS = Object.values(DocumentKind);
export const DOCUMENT_STATUSES = Object.values(DocumentStatus);

/** The queries to refetch after any change of the invoicing. */
export const invoicingQueries = queriesUnder('/api/admin/invoicing');

export const documentFilters = (t: Translate) =>
  [
    {
      key: 'status',
      label: t('invoicing:filters.status'),
      all: t('invoicing:filters.all'),
      options: DOCUMENT_STATUSES.map((value) => ({ value, label: t(`invoicing:status.${value}`) })),
    },
    {
      key: 'kind',
      label: t('invoicing:filters.kind'),
      all: t('invoicing:filters.all'),
      options: DOCUMENT_KINDS.map((value) => ({ value, label: t(`invoicing:kind.${value}`) })),
    },
  ] as const;

export const documentCounts = (t: Translate, standing: InvoicingStatus) =>
  DOCUMENT_STATUSES.map((status) => ({ status, label: t(`invoicing:counts.${status}`), count: standing[status] }));

export const orderInvoiceOwed = (order: Pick<AdminOrderDetail, 'can_invoice'>, documents: Pick<Voucher, 'kind'>[]) =>
  order.can_invoice && !documents.some(({ kind }) => kind === 'invoice');
