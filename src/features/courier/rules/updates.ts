/** The least milliseconds and metres between two reported positions. */
export const UPDATES = { timeInterval: 12_000, distanceInterval: 25 };

export type LocationPermission = { granted: boolean; canAskAgain: boolean };
