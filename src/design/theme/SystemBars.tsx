import { NavigationBar } from 'expo-navigation-bar';

import type { ColorMode } from '@/design/tokens/palette';

/** Dark buttons over a light screen and light ones over a dark screen. */
export function SystemBars({ mode }: { mode: ColorMode }) {
  return <NavigationBar style={mode === 'light' ? 'dark' : 'light'} />;
}
