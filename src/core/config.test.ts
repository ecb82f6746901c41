import { resolveApiBaseUrl, resolveRealtimeUrl } from '@/core/config';

test.each([
  [' https://api.varelo.ec/ ', 'https://api.varelo.ec/', 'wss://api.varelo.ec/api/ws'],
  [' ', 'http://localhost:8000', 'ws://localhost:8000/api/ws'],
  [undefined, 'http://localhost:8000', 'ws://localhost:8000/api/ws'],
])('with "%s" set the backend is at %s', (setting, address, live) => {
  expect(resolveApiBaseUrl(setting)).toBe(address);
  expect(resolveRealtimeUrl(setting)).toBe(live);
});
