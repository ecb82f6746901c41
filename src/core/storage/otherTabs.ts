/** Only a browser has other tabs that write to the same storage. */
export const onStoredElsewhere = (_key: string, _listener: (text: string | null) => void) => () => {};
