import { type ReactNode, useState } from 'react';

/** Mounts a dialog when it is first opened. For lists in which every row has its own dialog. */
export function OnceOpened({ open, children }: { open: boolean; children: ReactNode }) {
  const [opened, setOpened] = useState(open);
  if (open && !opened) setOpened(true);
  return opened && children;
}
