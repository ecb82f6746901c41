/*
 * Serves a folder of built files over HTTP on this machine, and returns the address with a
 * function that stops the server.
 */
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join } from 'node:path';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.svg': 'image/svg+xml',
};

/** Serves a web build as a host would: paths without a file name get `index.html`. */
export async function serveSite(folder: string) {
  const server = createServer(async ({ url }, response) => {
    const path = decodeURI(new URL(url!, 'http://localhost').pathname);
    // "/product/abc" gets the start page, while a missing "/main.js" remains a 404.
    const file = extname(path) ? path : '/index.html';
    const body = await readFile(join(folder, file)).catch(() => null);
    response
      .writeHead(body ? 200 : 404, { 'content-type': TYPES[extname(file)] ?? 'application/octet-stream' })
      .end(body);
  });
  // Port 0 lets the system pick a free one, which is known only once the server listens.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    stop: () => {
      server.close();
      // Otherwise connections kept alive by a browser could hold the server open.
      server.closeAllConnections();
    },
  };
}
