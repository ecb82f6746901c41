import { useSettled } from '@/core/useSettled';

/** In milliseconds. */
const SOON = 3000;

/** Whether what a guest has chosen takes long to reach the account. */
export const useLateMerge = (merging: boolean) => useSettled(merging, SOON) && merging;
