import type { GestureResponderEvent } from 'react-native';

/** In milliseconds after a press, or after what it has set going: until then another button on its spot isn't meant. */
const LATEST = 1000;
/** The same for buttons that do no harm, which people press fast one after another. */
const LATEST_HARMLESS = 350;
/** In points: how far a second tap strays from the first. */
const REACH = 32;

let last = { button: '', x: NaN, y: NaN, at: 0 };

/** Whether another button was pressed on this spot a moment ago, so that this one has just moved under the finger. */
export function isSecondTap(button: string, event?: GestureResponderEvent, harmless = false) {
  const { pageX, pageY } = event?.nativeEvent ?? {};
  const [x, y] = [pageX || NaN, pageY || NaN]; // a key or a screen reader has no spot, and means what it presses
  const now = Date.now();
  const again = button === last.button;
  const near = Math.abs(x - last.x) < REACH && Math.abs(y - last.y) < REACH;
  if (near && !again && now - last.at < (harmless ? LATEST_HARMLESS : LATEST)) {
    last.at = Math.min(last.at, now); // whoever waits, and then taps once more, means it
    return true;
  }
  last = { button, x, y, at: again ? Math.max(last.at, now) : now };
  return false;
}

/** Called when a press has set something going, which may move other buttons at any time; returns what ends that. */
export function holdPress() {
  const { button } = last;
  last.at = Infinity;
  return () => {
    if (last.button === button) last.at = Date.now();
  };
}
