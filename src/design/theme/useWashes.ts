import { useThemeMode } from '@/design/theme/useThemeMode';
import { promoWash, washAt } from '@/design/tokens/washes';

/** Gives the wash at a place in a row. */
export function useWashes() {
  const { mode } = useThemeMode();
  return (index: number) => washAt(mode, index);
}

export const usePromoWash = () => promoWash(useThemeMode().mode);
