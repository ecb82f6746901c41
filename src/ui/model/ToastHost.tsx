import { createContext, type ReactNode, use, useState } from 'react';

import { useIsFocused } from '@/core/router';
import { createStore } from '@/core/storage/createStore';
import type { AlertTone } from '@/design/feedback/Alert';
import type { IconType } from '@/design/feedback/ToneIcon';
import { useListEntry } from '@/ui/model/useListEntry';

export type ToastNote = {
  text: string;
  title?: string;
  tone?: AlertTone;
  icon?: IconType;
  /** What a press does, after the toast has closed. */
  onPress?: () => void;
  /** Stays for `motion.dwell.notice` instead of `motion.dwell.toast`. */
  notice?: boolean;
};

type Host = ReturnType<typeof createHost>;

const ToastContext = createContext<Host | null>(null);

/** Wraps everything that shows toasts. */
export function ToastHost({ children }: { children: ReactNode }) {
  const [host] = useState(createHost);
  return <ToastContext value={host}>{children}</ToastContext>;
}

function createHost() {
  const shown = createStore<(ToastNote & { id: number }) | null>(null);
  let count = 0;
  return {
    shown,
    /** The heights of the bars at the bottom of the focused screens. */
    floors: createStore<readonly number[]>([]),
    /** Replaces the current toast, unless it has the same text. */
    notify: (note: ToastNote) => {
      count += 1;
      if (note.text !== shown.get()?.text) shown.set({ ...note, id: count });
    },
    dismiss: (id: number) => {
      if (shown.get()?.id === id) shown.set(null);
    },
  };
}

/** `notify` shows a short message above everything for a few seconds. */
export const useToast = (): Pick<Host, 'notify'> => useToastHost('useToast');

export function useToastHost(user: string) {
  const host = use(ToastContext);
  if (!host) throw new Error(`${user} must be used inside ToastHost`);
  return host;
}

/** Keeps toasts above a bar of this height at the bottom of the screen, while the screen is focused. */
export function useToastFloor(height: number) {
  useListEntry(use(ToastContext)?.floors, height, useIsFocused());
}
