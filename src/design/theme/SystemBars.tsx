import { NavigationBar } from 'expo-navigation-bar';

import type { ColorMode } from '@/design/tokens/palette';

/** The phone's navigation bar, with dark buttons on a light screen and the other way round. */
export function SystemBars({ mode }: { mode: ColorMode }) {
  return <NavigationBar style={mode === 'light' ? 'dark' : 'light'} />;
}
