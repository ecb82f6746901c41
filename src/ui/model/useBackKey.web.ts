import { useEffect, useEffectEvent } from 'react';

export function useBackKey(active: boolean, onBack: () => void) {
  const back = useEffectEvent(onBack);
  useEffect(() => {
    if (!active) return;
    const listen = ({ key }: KeyboardEvent) => {
      if (key === 'Escape') back();
    };
    // Before the text fields, which keep their keys to themselves.
    document.addEventListener('keydown', listen, true);
    return () => document.removeEventListener('keydown', listen, true);
  }, [active]);
}
