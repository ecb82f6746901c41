import { useQuery } from '@tanstack/react-query';

import { useReadConfig } from '@/api/config/config';
import { useLegalValues } from '@/features/account/model/useLegalValues';
import { failureKey } from '@/features/account/rules/refusals';

type Documents = typeof import('@/texts/es/legalSections').legalSections;

/** The sections of a legal document, and the values for the placeholders in them. */
export function useLegalSections(document: keyof Documents) {
  const config = useReadConfig();
  const values = useLegalValues();
  const documents = useQuery({ queryKey: ['legal sections'], queryFn: fetchDocuments, staleTime: Infinity });
  const failed = [config, documents].filter(({ isLoadingError }) => isLoadingError);
  return {
    /** Null until both have loaded. */
    content: values && documents.data ? { sections: documents.data[document], values } : null,
    failure: failed[0] ? failureKey(failed[0].error, 'state.error') : null,
    retry: () => Promise.all(failed.map(({ refetch }) => refetch())),
  };
}

/** Long texts: a browser loads them only on the pages that show them. */
const fetchDocuments = async () => (await import('@/texts/es/legalSections')).legalSections;
