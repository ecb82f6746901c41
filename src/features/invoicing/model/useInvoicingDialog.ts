import { useTranslation } from '@/core/translation';
import { type InvoicingAction, invoicingFailures } from '@/features/invoicing/rules/failures';
import { useDialog } from '@/ui/model/useDialog';

export function useInvoicingDialog<Subject>(action: InvoicingAction) {
  const { t } = useTranslation();
  const [byStatus, fallback, byField, reasonOf] = invoicingFailures(t, action);
  return useDialog<Subject>(byStatus, fallback, byField, reasonOf);
}
