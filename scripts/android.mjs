// Builds the Android app and opens it on a phone; with `--store` it makes the bundle that an app store takes.
import { execFileSync, spawnSync } from 'node:child_process';

import { ANDROID_SDK } from './androidSdk.mjs';

const words = process.argv.slice(2);
const forStore = words.includes('--store');

const env = { ...process.env, ANDROID_HOME: ANDROID_SDK }; // Gradle doesn't look in the usual place.
function run(command, options, cwd = '.') {
  const { status } = spawnSync(command, options, { stdio: 'inherit', env, cwd });
  if (status !== 0) process.exit(status ?? 1);
}

if (!forStore && !env.EXPO_PUBLIC_API_URL?.trim()) reverse();
run('expo', ['prebuild', '-p', 'android', '--no-install']);
if (forStore) run('./gradlew', ['bundleRelease'], 'android');
else run('expo', ['run:android', ...words]);

/** Forwards port 8000 of every connected phone to the backend on this computer. */
function reverse() {
  const adb = (...options) => execFileSync(`${ANDROID_SDK}/platform-tools/adb`, options, { encoding: 'utf8' });
  const phones = adb('devices').match(/^\S+(?=\tdevice\r?$)/gm) ?? [];
  if (phones.length === 0) {
    console.error('No phone answers: connect one and allow USB debugging on it, or start an emulator.');
    process.exit(1);
  }
  for (const phone of phones) adb('-s', phone, 'reverse', 'tcp:8000', `tcp:${process.env.PORT || 8000}`);
}
