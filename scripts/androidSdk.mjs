/*
 * Locates the Android SDK: ANDROID_HOME wins, otherwise the platform's default folder in the
 * user's home.
 */
import { homedir } from 'node:os';

const usual = `${homedir()}/${process.platform === 'darwin' ? 'Library/Android/sdk' : 'Android/Sdk'}`;

export const ANDROID_SDK = process.env.ANDROID_HOME || usual;
