/** Fails whenever it is drawn, to look at what the app shows then. */
export function BrokenPage(): null {
  throw new Error('This page is broken on purpose');
}
