/** A phone that allows notices. Tests feed it notices by calling the listeners that it was given. */
export const AndroidImportance = { DEFAULT: 5 };
export const setNotificationHandler = jest.fn();
export const setNotificationChannelAsync = jest.fn(async () => null);
export const getPermissionsAsync = jest.fn(async () => ({ granted: false }));
export const requestPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const getExpoPushTokenAsync = jest.fn(async () => ({ type: 'expo', data: 'phone-1' }));
export const unregisterForNotificationsAsync = jest.fn(async () => undefined);
export const getLastNotificationResponse = jest.fn(() => null);
export const addNotificationReceivedListener = jest.fn(() => ({ remove: () => undefined }));
export const addNotificationResponseReceivedListener = jest.fn(() => ({ remove: () => undefined }));
