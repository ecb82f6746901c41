/** Tells what another tab has stored under a key, until told to stop. */
export function onStoredElsewhere(key: string, listener: (text: string | null) => void) {
  const hear = (stored: StorageEvent) => {
    if (stored.key === key || stored.key === null) listener(stored.newValue); // without a key, all was cleared
  };
  window.addEventListener('storage', hear);
  return () => window.removeEventListener('storage', hear);
}
