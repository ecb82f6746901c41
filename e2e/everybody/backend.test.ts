import { once } from 'node:events';
import { connect } from 'node:net';

import { expect, test } from '../app';

test('a request that cannot be read leaves the backend running', async ({ backend, request }) => {
  const address = `http://127.0.0.1:${backend.port}/api/health`;
  await expect(request.fetch(address, { method: 'TRACE' })).rejects.toThrow();
  expect(await (await request.get(address)).json()).toMatchObject({ status: 'ok' });
});

test('a malformed frame ends its own connection and nothing else', async ({ backend, request }) => {
  const socket = connect(backend.port, '127.0.0.1');
  const key = 'Sec-WebSocket-Key: dGhlIHNhbXBsZSBub25jZQ==\r\nSec-WebSocket-Version: 13';
  socket.write(`GET /api/ws HTTP/1.1\r\nHost: x\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n${key}\r\n\r\n`);
  await once(socket, 'data');
  socket.write(Buffer.from([0x81, 0x01, 0x41])); // a client has to mask what it sends
  await once(socket, 'close');
  const address = `http://127.0.0.1:${backend.port}/api/health`;
  expect(await (await request.get(address)).json()).toMatchObject({ status: 'ok' });
});
