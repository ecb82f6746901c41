import { useThemeMode } from '@/design/theme/useThemeMode';
import { promoWash, washAt } from '@/design/tokens/washes';

/** Returns a function for the gradient of the nth card in a row. */
export function useWashes() {
  const { mode } = useThemeMode();
  return (index: number) => washAt(mode, index);
}

export const usePromoWash = () => promoWash(useThemeMode().mode);
