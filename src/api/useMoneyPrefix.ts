import { useReadConfig } from '@/api/config/config';
import { currencySymbol } from '@/core/format/money';

/** What stands before the amount in a money field; nothing until the shop's currency is known. */
export function useMoneyPrefix() {
  const currency = useReadConfig().data?.currency;
  return currency ? currencySymbol(currency) : undefined;
}
