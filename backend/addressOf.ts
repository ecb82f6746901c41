/** Where the caller finds something of this backend: a phone reaches it under another name than a browser beside it. */
export const addressOf = (headers: Headers, path: string) =>
  path.startsWith('/') ? `http://${headers.get('host') ?? 'localhost:8000'}${path}` : path;
