import { uniqueId } from '@/core/uniqueId';

/** Only the development backend accepts the token below. Releases for another one have its address in their build. */
export const ASKS_GOOGLE = __DEV__ || !process.env.EXPO_PUBLIC_API_URL;

export const configureGoogle = () => undefined;

/** A browser has no native sign-in: this is a test token for the development backend. */
export const googleToken = async () => (ASKS_GOOGLE ? `google:lucia@varelo.test:${uniqueId()}` : null);

export const isGoogleCancellation = () => false;
