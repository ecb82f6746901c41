import { useQuery } from '@tanstack/react-query';

import { useLegalValues } from '@/features/account/model/useLegalValues';

type Documents = typeof import('@/texts/es/legalSections').legalSections;

/** A legal document's sections, and what fills the gaps in their texts; null until both are there. */
export function useLegalSections(document: keyof Documents) {
  const values = useLegalValues();
  const { data: documents } = useQuery({ queryKey: ['legal sections'], queryFn: fetchDocuments, staleTime: Infinity });
  return values && documents ? { sections: documents[document], values } : null;
}

/** So many words that browsers fetch them only for the pages that show them. */
const fetchDocuments = async () => (await import('@/texts/es/legalSections')).legalSections;
