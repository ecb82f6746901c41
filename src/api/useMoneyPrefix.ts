import { useReadConfig } from '@/api/config/config';
import { currencySymbol } from '@/core/format/money';

/** The currency sign of a money field. Empty until the configuration has loaded. */
export function useMoneyPrefix() {
  const currency = useReadConfig().data?.currency;
  return currency ? currencySymbol(currency) : undefined;
}
