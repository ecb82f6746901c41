/**
 * An address on this backend, with the host name under which the caller reached it: a phone uses another than a
 * browser.
 */
export const addressOf = (headers: Headers, path: string) =>
  path.startsWith('/') ? `http://${headers.get('host') ?? 'localhost:8000'}${path}` : path;
