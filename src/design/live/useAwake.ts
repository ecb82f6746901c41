import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

function subscribe(changed: () => void) {
  const subscription = AppState.addEventListener('change', changed);
  return () => subscription.remove();
}

/** False only in the background: a call or the task switcher in front leaves the app awake. */
export const useAwake = () => useSyncExternalStore(subscribe, () => AppState.currentState !== 'background');
