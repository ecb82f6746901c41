import { useTranslation } from '@/core/format/translation';
import { type InvoicingAction, invoicingFailures } from '@/features/invoicing/rules/failures';
import { useDialog } from '@/ui/model/useDialog';

export function useInvoicingDialog<Subject>(action: InvoicingAction) {
  const [otherwise, reasons] = invoicingFailures(useTranslation().t, action);
  return useDialog<Subject>(otherwise, reasons);
}
