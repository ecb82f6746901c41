import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribe(changed: () => void) {
  const subscription = AppState.addEventListener('change', changed);
  return () => subscription.remove();
}

/** False only while the app is in the background, and not behind a phone call or the task switcher. */
export const useAwake = () => useSyncExternalStore(subscribe, () => AppState.currentState !== 'background');
