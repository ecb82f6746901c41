export { openAuthSessionAsync as openLogin } from 'expo-web-browser';

/** The phone itself hands a login back to the app. */
export const forgetLogin = () => {};
