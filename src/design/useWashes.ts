import { promoWash, washAt } from '@/design/tokens/washes';
import { useThemeMode } from '@/design/useThemeMode';

/** Gives the wash at a place in a row. */
export function useWashes() {
  const { mode } = useThemeMode();
  return (index: number) => washAt(mode, index);
}

export const usePromoWash = () => promoWash(useThemeMode().mode);
