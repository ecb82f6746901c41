import type { LocationObject } from 'expo-location';
import { defineTask } from 'expo-task-manager';

import { TASK } from '@/features/courier/model/locationUpdates';
import { reportFix } from '@/features/courier/model/sharing';

/** Call it at start-up: the system may deliver positions in the background, while no screen is mounted. */
export const definePositionTask = () =>
  defineTask<{ locations?: LocationObject[] } | null>(TASK, async ({ data, error }) => {
    const newest = error ? undefined : data?.locations?.at(-1);
    if (newest) await reportFix(newest.coords);
  });
