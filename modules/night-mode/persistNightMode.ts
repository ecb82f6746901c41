import { requireOptionalNativeModule } from 'expo';

type NightMode = { persistNightMode: (preference: 'light' | 'dark' | 'system') => Promise<void> };

const native = requireOptionalNativeModule<NightMode>('NightMode');

/** Gives the next start's native splash the look that was chosen. */
export function persistNightMode(preference: 'light' | 'dark' | 'system') {
  native?.persistNightMode(preference).catch(() => undefined); // a splash of the other look does no harm
}
