let number = 0;

/** Tells one sign-in from the next: what was begun under an older number has nothing left to say. */
export const sessionNumber = () => number;

/** For every sign-in and every end of one. */
export function nextSession() {
  number += 1;
}
