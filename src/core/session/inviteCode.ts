import { inviteStorage } from '@/core/storage/storage';

/** A sign-in with a longer one would be refused. */
const LONGEST_CODE = 20;

let held = '';

/** Keeps the code of a friend's link for the coming sign-in, on the device too, should the app end before. */
export function holdInvite(text: string) {
  const code = text.trim();
  if (!code || code.length > LONGEST_CODE) return;
  held = code;
  void inviteStorage.set(code).catch(() => null);
}

/** Empty when there is none. */
export const heldInvite = () => held;

export function dropInvite() {
  held = '';
  void inviteStorage.clear().catch(() => null);
}
