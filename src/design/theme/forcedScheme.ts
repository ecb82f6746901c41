import type { ColorMode } from '@/design/tokens/palette';

const ALWAYS_LIGHT = ['/sign-in'];

/** The look that a path insists on, whatever was chosen. */
export function forcedScheme(path: string): ColorMode | null {
  return ALWAYS_LIGHT.includes(path) ? 'light' : null;
}
