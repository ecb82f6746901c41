import { DefaultTheme, ThemeProvider } from 'expo-router';
import type { ReactNode } from 'react';

import { useAppColors } from '@/design/theme/useAppColors';

/** Gives navigators the app's background colour, which shows between two pages. */
export function NavigationTheme({ children }: { children: ReactNode }) {
  const { background } = useAppColors();
  const colors = { ...DefaultTheme.colors, background, card: background };
  return <ThemeProvider value={{ ...DefaultTheme, colors }}>{children}</ThemeProvider>;
}
