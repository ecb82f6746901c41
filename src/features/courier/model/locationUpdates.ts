import * as Location from 'expo-location';
import { AppState, Linking } from 'react-native';

import { translate } from '@/core/format/translation';
import type { GeoPoint } from '@/core/geo';
import { type LocationPermission, UPDATES } from '@/features/courier/rules/updates';

export const TASK = 'courier-position';

export const readPermission = (): Promise<LocationPermission> => Location.getForegroundPermissionsAsync();

export const requestPermission = async () => (await Location.requestForegroundPermissionsAsync()).granted;

/** Without the phone's own switch for locations, updates start and never bring any. */
export const hasServices = () => Location.hasServicesEnabledAsync();

/** Android asks to switch them on. Whoever declines stays without. */
export const requestServices = () => Location.enableNetworkProviderAsync().catch(() => undefined);

export const openLocationSettings = () => Linking.openSettings();

export const isEmitting = () => Location.hasStartedLocationUpdatesAsync(TASK);

/** Pulling the quick settings down over the app is the only sign that their switch may have been turned. */
export function followServices(changed: () => void) {
  const subscription = AppState.addEventListener('focus', changed);
  return () => subscription.remove();
}

/** On a phone the fixes go to the task, which outlives every screen. One that runs already starts over. */
export const startUpdates = (_onFix: (point: GeoPoint) => unknown, _onFound: (found: boolean) => void) =>
  Location.startLocationUpdatesAsync(TASK, {
    ...UPDATES,
    accuracy: Location.Accuracy.Balanced,
    pausesUpdatesAutomatically: false,
    showsBackgroundLocationIndicator: true,
    foregroundService: {
      notificationTitle: translate('courier:sharing.notificationTitle'),
      notificationBody: translate('courier:sharing.notificationBody'),
      killServiceOnDestroy: true,
    },
  });

export const stopUpdates = () => Location.stopLocationUpdatesAsync(TASK);
