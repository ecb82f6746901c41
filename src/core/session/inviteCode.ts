import { inviteStorage } from '@/core/storage/storage';

/** The server refuses a sign-in with a longer code. */
const LONGEST_CODE = 20;

let held = '';

/** Keeps the code of a friend's link until the next sign-in, also if the app is closed before. */
export function holdInvite(text: string) {
  const code = text.trim();
  if (!code || code.length > LONGEST_CODE) return;
  held = code;
  void inviteStorage.set(code).catch(() => null);
}

/** Empty if there is none. */
export const heldInvite = () => held;

export function dropInvite() {
  held = '';
  void inviteStorage.clear().catch(() => null);
}
