import { type ReactNode, useState } from 'react';

/** Around a dialog of which every row of a list has its own: it costs nothing until it is first opened. */
export function OnceOpened({ open, children }: { open: boolean; children: ReactNode }) {
  const [opened, setOpened] = useState(open);
  if (open && !opened) setOpened(true);
  return opened && children;
}
