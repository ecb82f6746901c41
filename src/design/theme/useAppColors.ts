import { useThemeMode } from '@/design/theme/useThemeMode';
import { palettes } from '@/design/tokens/palette';

/** The colours of the current theme, for icons, drawings and gradients, which take no classes. */
export const useAppColors = () => palettes[useThemeMode().mode];
