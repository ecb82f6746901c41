import { focusManager } from '@tanstack/react-query';
import { AppState } from 'react-native';

import { resumeRealtime } from '@/core/server/realtime';

/** Milliseconds in the background after which a phone may have dropped the connection without telling the app. */
const KEEPS_CONNECTIONS = 60_000;

/** Tells the query cache and the realtime channel when the app comes to the front. */
export function followAppState() {
  let leftAt = Infinity;
  focusManager.setEventListener((setFocused) => {
    const subscription = AppState.addEventListener('change', (state) => {
      const active = state === 'active';
      setFocused(active);
      if (active) resumeRealtime({ anew: Date.now() - leftAt > KEEPS_CONNECTIONS });
      else leftAt = Date.now();
    });
    return () => subscription.remove();
  });
}

/** Called each time the app comes to the front. */
export function onActive(listener: () => void) {
  const subscription = AppState.addEventListener('change', (state) => {
    if (state === 'active') listener();
  });
  return () => subscription.remove();
}
