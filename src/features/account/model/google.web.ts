import { uniqueId } from '@/core/uniqueId';

/** Only the development backend takes the token below; a release for any other names its address. */
export const ASKS_GOOGLE = __DEV__ || !process.env.EXPO_PUBLIC_API_URL;

export const configureGoogle = () => undefined;

/** A browser has no native sign-in: this stands for somebody's Google account. */
export const googleToken = async () => (ASKS_GOOGLE ? `google:lucia@varelo.test:${uniqueId()}` : null);

export const turnedBackFromGoogle = () => false;
