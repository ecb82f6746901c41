import type { GestureResponderEvent } from 'react-native';

let spot: { x: number; y: number } | null = null;

/** Where in the window the latest press was; null if a key or a screen reader made it. */
export const pressSpot = () => spot;

export function notePress(event?: GestureResponderEvent) {
  const { pageX: x, pageY: y } = event?.nativeEvent ?? {};
  spot = x && y ? { x, y } : null;
}
