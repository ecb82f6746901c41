import { printAsync } from 'expo-print';
import { AppState } from 'react-native';

import { onActive } from '@/core/appState';
import { localCopy } from '@/ui/model/localCopy';

/** The phone says that it has printed before its dialog stands over the app. */
const DIALOG_OPENS = 1000;

let latest: Promise<unknown> = Promise.resolve();

/**
 * Prints a PDF that only its user may read. The copy stays, as the phone reads it after this has ended. There is one
 * print dialog, so a document waits until the one before has left it.
 */
export function printFile({ path, name }: { path: string; name: string }) {
  const printing = latest.then(inFront).then(async () => printAsync({ uri: await localCopy(path, name) }));
  latest = printing.then(
    () => new Promise((resolve) => setTimeout(resolve, DIALOG_OPENS)),
    () => undefined,
  );
  return printing;
}

const inFront = () =>
  new Promise<void>((resolve) => {
    if (AppState.currentState === 'active') return resolve();
    const stop = onActive(() => {
      stop();
      resolve();
    });
  });
