import { useQueryClient } from '@tanstack/react-query';

import { movedByInvoicing } from '@/features/invoicing/rules/documentList';
import { useToast } from '@/ui/model/ToastHost';

/** What follows a change of the invoicing; the promises are kept once all that is on view has been read again. */
export function useInvoicingChange() {
  const cache = useQueryClient();
  const { notify } = useToast();
  const reread = () => cache.invalidateQueries({ predicate: movedByInvoicing });
  const tell = (text: string) => notify({ text, tone: 'success' });
  return {
    reread,
    tell,
    finish: (text: string) => {
      tell(text);
      return reread();
    },
  };
}
