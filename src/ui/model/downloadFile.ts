import { shareAsync } from 'expo-sharing';

import { localCopy } from '@/ui/model/localCopy';

/** Downloads a private document, then lets the user save, open or send it. Throws if the download fails. */
export async function downloadFile(path: string, name: string, mime?: string) {
  await shareAsync(await localCopy(path, name), { mimeType: mime, dialogTitle: name });
}
