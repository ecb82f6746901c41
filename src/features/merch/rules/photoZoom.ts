/** Each tap on a photo leads to the next, and from the last back to the first. */
export const PHOTO_ZOOM_STEPS = [1, 2, 3, 4] as const;
