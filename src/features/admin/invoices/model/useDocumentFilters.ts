import { useState } from 'react';

import { useListFilters } from '@/core/listFilters';
import { DOCUMENT_KINDS, DOCUMENT_STATUSES } from '@/features/invoicing/rules/documentList';

/** Search and filters of the list of vouchers. Each change goes back to the first page. */
export function useDocumentFilters() {
  const { search, status, params, searchFor, filterBy, setPage } = useListFilters();
  const [kind, setKind] = useState('');

  return {
    search,
    picked: { status, kind },
    narrowed: status !== '' || kind !== '',
    params: {
      ...params,
      status: DOCUMENT_STATUSES.find((one) => one === status),
      kind: DOCUMENT_KINDS.find((one) => one === kind),
    },
    searchFor,
    setPage,
    narrow: (key: 'status' | 'kind', value: string) => {
      if (key === 'status') return filterBy(value);
      setKind(value);
      setPage(1);
    },
    clear: () => {
      searchFor('');
      filterBy('');
      setKind('');
    },
  };
}
