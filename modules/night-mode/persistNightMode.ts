import { requireOptionalNativeModule } from 'expo';

type NightMode = { persistNightMode: (preference: 'light' | 'dark' | 'system') => Promise<void> };

const native = requireOptionalNativeModule<NightMode>('NightMode');

/** Sets the colour scheme of the native splash for the next start. */
export function persistNightMode(preference: 'light' | 'dark' | 'system') {
  native?.persistNightMode(preference).catch(() => undefined); // at worst the splash has the other colours
}
