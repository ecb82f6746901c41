import { printAsync } from 'expo-print';

import { localCopy } from '@/ui/model/localCopy';

/** Prints a PDF that only its user may read. The copy stays, as the phone reads it after this has ended. */
export async function printFile({ path, name }: { path: string; name: string }) {
  await printAsync({ uri: await localCopy(path, name) });
}
