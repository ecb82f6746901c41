import { Share } from 'react-native';

/** Hands a message to the system's share sheet; whoever closes that again has met no failure. */
export async function shareMessage(message: string): Promise<'shared' | 'failed'> {
  try {
    await Share.share({ message });
    return 'shared';
  } catch (failure) {
    return (failure as Partial<Error> | null)?.name === 'AbortError' ? 'shared' : 'failed';
  }
}
