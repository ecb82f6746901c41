let number = 0;

/** Changes with every sign-in and sign-out: the result of what was begun under an older number is dropped. */
export const sessionNumber = () => number;

export function nextSession() {
  number += 1;
}
