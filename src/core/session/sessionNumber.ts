let number = 0;

/** Changes with every sign-in and sign-out. Compare it before and after a request, and drop another account's answer. */
export const sessionNumber = () => number;

export function nextSession() {
  number += 1;
}
