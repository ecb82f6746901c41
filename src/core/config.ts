/** All REST paths begin with it, and no page's address does. */
export const API_PREFIX = '/api';

export const DIAL_SCHEME = 'tel:';
export const MAPS_DIRECTIONS_URL = 'https://www.google.com/maps/dir/';
export const WAZE_URL = 'https://waze.com/ul';

/** The backend's address, a setting of the build. With `npm run android`, a phone's `localhost` is the computer. */
export const API_BASE_URL = resolveApiBaseUrl(process.env.EXPO_PUBLIC_API_URL);

export function resolveApiBaseUrl(address?: string) {
  return address?.trim() || 'http://localhost:8000';
}

export function resolveRealtimeUrl(address?: string) {
  return `${resolveApiBaseUrl(address).replace(/^http/, 'ws').replace(/\/$/, '')}${API_PREFIX}/ws`;
}

/** A square photo of a random cat. Another `draw` gives another photo, past any cache. */
export const catPhotoUrl = (size: number, draw: number) =>
  `${process.env.EXPO_PUBLIC_CAT_PHOTO_URL?.trim() || `${API_BASE_URL}/cats`}?width=${size}&height=${size}&draw=${draw}`;
