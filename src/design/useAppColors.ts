import { palettes } from '@/design/tokens/palette';
import { useThemeMode } from '@/design/useThemeMode';

/** The palette in force, for what classes can't paint: icons, drawings, gradients. */
export const useAppColors = () => palettes[useThemeMode().mode];
