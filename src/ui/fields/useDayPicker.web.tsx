import { useRef } from 'react';

export function useDayPicker(day: string, onPick: (day: string) => void) {
  const input = useRef<HTMLInputElement>(null);
  return {
    pick: () => input.current?.showPicker(),
    picker: (
      <input
        ref={input}
        type="date"
        value={day}
        onChange={({ target }) => onPick(target.value)}
        tabIndex={-1}
        aria-hidden
        style={UNSEEN}
      />
    ),
  };
}

/** The browser opens its date picker beside this invisible input. */
const UNSEEN = { position: 'absolute', inset: 0, opacity: 0, pointerEvents: 'none' } as const;
