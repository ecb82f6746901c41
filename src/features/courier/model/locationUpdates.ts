import * as Location from 'expo-location';
import { AppState, Linking } from 'react-native';

import { translate } from '@/core/format/translation';
import type { GeoPoint } from '@/core/geo';
import { type LocationPermission, UPDATES } from '@/features/courier/rules/updates';

export const TASK = 'courier-position';

export const readPermission = (): Promise<LocationPermission> => Location.getForegroundPermissionsAsync();

export const requestPermission = async () => (await Location.requestForegroundPermissionsAsync()).granted;

/** Whether the phone's location is switched on. If it is off, updates start but bring no positions. */
export const hasServices = () => Location.hasServicesEnabledAsync();

/** Android asks the courier to switch the location on. He may decline. */
export const requestServices = () => Location.enableNetworkProviderAsync().catch(() => undefined);

export const openLocationSettings = () => Linking.openSettings();

export const isEmitting = () => Location.hasStartedLocationUpdatesAsync(TASK);

/** Android tells nobody that the location was switched on or off. The app gets the focus back after the quick settings. */
export function followServices(changed: () => void) {
  const subscription = AppState.addEventListener('focus', changed);
  return () => subscription.remove();
}

/** On a phone the positions go to the background task, not to `_onFix`. A running task restarts. */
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
