import { useTranslation } from '@/core/format/translation';
import { useFailure } from '@/core/server/useFailure';
import { type InvoicingAction, invoicingFailures } from '@/features/invoicing/rules/failures';

export function useInvoicingFailure(action: InvoicingAction) {
  const [otherwise, reasons] = invoicingFailures(useTranslation().t, action);
  return useFailure(otherwise, reasons);
}
