import { useThemeMode } from '@/design/theme/useThemeMode';
import { palettes } from '@/design/tokens/palette';

/** The palette in force, for what classes can't paint: icons, drawings, gradients. */
export const useAppColors = () => palettes[useThemeMode().mode];
