/** A new position is reported after so many milliseconds at the soonest, and so many metres. */
export const UPDATES = { timeInterval: 12_000, distanceInterval: 25 };

export type LocationPermission = { granted: boolean; canAskAgain: boolean };
