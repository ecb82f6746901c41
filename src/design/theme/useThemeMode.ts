/*
 * Shares the theme state between its provider and the components that read it.
 */
import { createContext, use } from 'react';

import type { ColorMode } from '@/design/tokens/palette';

/**
 * The type below derives from this list, which also validates the stored value.
 */
export const THEME_PREFERENCES = ['light', 'dark', 'system'] as const;
export type ThemePreference = (typeof THEME_PREFERENCES)[number];

export type ThemeState = {
  preference: ThemePreference;
  /** The theme in use, also if the preference is "system". */
  mode: ColorMode;
  setPreference: (preference: ThemePreference) => void;
};

/**
 * Without a provider, the theme is light and setting it does nothing.
 */
export const ThemeContext = createContext<ThemeState>({
  preference: 'light',
  mode: 'light',
  setPreference: () => undefined,
});

export const useThemeMode = () => use(ThemeContext);
