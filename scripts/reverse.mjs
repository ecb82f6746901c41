// Leads `localhost:8000` of every connected phone, where the app looks for its backend, to the one on this computer.
import { execFileSync } from 'node:child_process';

import { ANDROID_SDK } from './androidSdk.mjs';

const adb = (...words) => execFileSync(`${ANDROID_SDK}/platform-tools/adb`, words, { encoding: 'utf8' });

if (!process.env.EXPO_PUBLIC_API_URL?.trim()) {
  const phones = adb('devices').match(/^\S+(?=\tdevice\r?$)/gm) ?? [];
  if (phones.length === 0) {
    console.error('No phone answers: connect one and allow USB debugging on it, or start an emulator.');
    process.exit(1);
  }
  for (const phone of phones) adb('-s', phone, 'reverse', 'tcp:8000', `tcp:${process.env.PORT || 8000}`);
}
