/** Each tap on a photo leads to the next zoom, and from the last back to the first. */
const PHOTO_ZOOM_STEPS = [1, 2, 3, 4];
export const LEAST_ZOOM = Math.min(...PHOTO_ZOOM_STEPS);
export const MOST_ZOOM = Math.max(...PHOTO_ZOOM_STEPS);

/** A drag shows the next picture beyond this share of the frame's width, or beyond this speed in points per second. */
const FAR = 0.2;
const FAST = 600;

export function nextZoom(zoom: number) {
  'worklet';
  for (const step of PHOTO_ZOOM_STEPS) if (step > zoom) return step;
  return LEAST_ZOOM;
}

/** Limits how far a zoomed picture pans, so that it always fills its frame. */
export function bound(offset: number, zoom: number, length: number) {
  'worklet';
  const room = (length * (zoom - 1)) / 2;
  return Math.min(Math.max(offset, -room), room);
}

/** 1 for the next picture, -1 for the previous one, and 0 if the drag was too short and too slow. */
export function turnOfDrag(distance: number, speed: number, width: number) {
  'worklet';
  if (Math.abs(distance) <= width * FAR && Math.abs(speed) <= FAST) return 0;
  return distance < 0 ? 1 : -1;
}
