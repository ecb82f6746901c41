import { heldInMemory } from '@/core/session/memoryStore';
import { inviteStorage, STORAGE_KEYS } from '@/core/storage';

const KEY = STORAGE_KEYS.REFERRAL_CODE;
/** A sign-in with a longer one would be refused. */
const LONGEST_CODE = 20;

const memory = heldInMemory();

/** Keeps the code of a friend's link for the coming sign-in, on the device too, should the app end before. */
export function holdInvite(text: string) {
  const code = text.trim();
  if (!code || code.length > LONGEST_CODE) return;
  memory.setItem(KEY, code);
  void inviteStorage.set(code).catch(() => null);
}

/** Empty when there is none. */
export const heldInvite = () => memory.getItem(KEY) ?? '';

export function dropInvite() {
  memory.setItem(KEY, '');
  void inviteStorage.clear().catch(() => null);
}
