/*
 * Reads the stored preference, derives the theme to draw from it and the current path, and hands
 * both to the app through `ThemeContext`. A choice made there updates the state first and is then
 * written to the storage.
 */
import { type ReactNode, useEffect, useLayoutEffect, useState } from 'react';
import { useColorScheme, View } from 'react-native';
import { PortalProvider } from 'react-native-teleport';
import { ScopedTheme, Uniwind } from 'uniwind';

import { usePath } from '@/core/router';
import type { StorageSlot } from '@/core/storage/storage';
import { SystemBars } from '@/design/theme/SystemBars';
import { THEME_PREFERENCES, ThemeContext, type ThemePreference } from '@/design/theme/useThemeMode';

import { persistNightMode } from '../../../modules/night-mode/persistNightMode';

/**
 * Paths drawn in light whatever the preference is, which itself stays unchanged.
 */
const ALWAYS_LIGHT = ['/sign-in'];

/** The light or dark theme of the whole app. Renders nothing until the stored preference is read. */
export function ThemeProvider({ storage, children }: { storage: StorageSlot; children: ReactNode }) {
  const [preference, setPreference] = useState<ThemePreference>();
  const device = useColorScheme();
  const alwaysLight = ALWAYS_LIGHT.includes(usePath());

  useEffect(() => {
    // A read that finishes after unmounting, or after `storage` was replaced, must not set the
    // preference.
    let current = true;
    void readPreference(storage).then((stored) => current && setPreference(stored));
    return () => {
      current = false;
    };
  }, [storage]);

  useEffect(() => {
    // Takes the preference, not `scheme`, so visiting a path that is always light doesn't
    // overwrite the choice.
    if (preference) persistNightMode(preference);
  }, [preference]);

  const scheme = alwaysLight ? 'light' : preference;
  // A layout effect runs before the browser or phone paints, so the new theme isn't preceded by a
  // frame in the old one.
  useLayoutEffect(() => {
    if (scheme) Uniwind.setTheme(scheme);
  }, [scheme]);

  // Has to stay below the hooks, which must run in the same order at every render.
  if (!preference || !scheme) return null;

  // "system" follows the device, and anything but "dark" there, also an unknown scheme, gives
  // light.
  const mode = scheme === 'system' ? (device === 'dark' ? 'dark' : 'light') : scheme;
  const choose = (chosen: ThemePreference) => {
    setPreference(chosen);
    storage.set(chosen).catch(() => undefined); // the choice then lasts until the app is closed
  };

  return (
    <ThemeContext value={{ preference, mode, setPreference: choose }}>
      <SystemBars mode={mode} />
      <ScopedTheme theme={mode}>
        <View className="h-full w-full flex-1 bg-app-background">
          <PortalProvider>{children}</PortalProvider>
        </View>
      </ScopedTheme>
    </ThemeContext>
  );
}

async function readPreference(storage: StorageSlot): Promise<ThemePreference> {
  const stored = await storage.get().catch(() => null);
  // The match is exact: "Dark", an unknown text, or the null of a failed read becomes "light".
  return THEME_PREFERENCES.find((one) => one === stored) ?? 'light';
}
