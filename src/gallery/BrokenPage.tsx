/** Throws an error when it renders, to test the crash screen. */
export function BrokenPage(): null {
  throw new Error('This page is broken on purpose');
}
