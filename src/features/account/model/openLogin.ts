export { openAuthSessionAsync as openLogin } from 'expo-web-browser';

/** Nothing to delete on a phone, where the system returns the result to the app. */
export const forgetLogin = () => {};
