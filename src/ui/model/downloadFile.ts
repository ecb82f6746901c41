import { shareAsync } from 'expo-sharing';

import { localCopy } from '@/ui/model/localCopy';

/** Fetches a document with the user's token and lets them save, open or send it; throws when it fails. */
export async function downloadFile(path: string, name: string, mime?: string) {
  await shareAsync(await localCopy(path, name), { mimeType: mime, dialogTitle: name });
}
