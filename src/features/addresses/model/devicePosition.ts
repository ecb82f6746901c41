import { getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';

import type { GeoPoint } from '@/core/geo';

export async function devicePosition(): Promise<GeoPoint | null> {
  const { granted } = await requestForegroundPermissionsAsync();
  return granted ? (await getCurrentPositionAsync()).coords : null;
}
