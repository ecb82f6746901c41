/** Calls back when another tab stores something under `key`. Returns the function that unsubscribes. */
export function onStoredElsewhere(key: string, listener: (text: string | null) => void) {
  const onStorage = (stored: StorageEvent) => {
    if (stored.key === key || stored.key === null) listener(stored.newValue); // the key is null after `localStorage.clear()`
  };
  window.addEventListener('storage', onStorage);
  return () => window.removeEventListener('storage', onStorage);
}
