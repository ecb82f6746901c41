import { Share } from 'react-native';

/** Opens the system's share sheet. Closing it without sharing isn't a failure. */
export async function shareMessage(message: string): Promise<'shared' | 'failed'> {
  try {
    await Share.share({ message });
    return 'shared';
  } catch (failure) {
    return (failure as Partial<Error> | null)?.name === 'AbortError' ? 'shared' : 'failed';
  }
}
