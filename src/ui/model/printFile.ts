import { printAsync } from 'expo-print';
import { AppState } from 'react-native';

import { onActive } from '@/core/appState';
import { localCopy } from '@/ui/model/localCopy';

/** Milliseconds to wait: `printAsync` resolves before the print dialog covers the app. */
const DIALOG_OPENS = 1000;

let latest: Promise<unknown> = Promise.resolve();

/**
 * Prints a private PDF. Its copy isn't deleted, since the phone still reads it afterwards. The phone has only one print
 * dialog, so each document waits for the one before.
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
