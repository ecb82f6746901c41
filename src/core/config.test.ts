test.each([
  [' https://api.varelo.ec/ ', '192.168.1.7:8081', 'https://api.varelo.ec/', 'wss://api.varelo.ec/api/ws'],
  [' ', '192.168.1.7:8081', 'http://192.168.1.7:8000', 'ws://192.168.1.7:8000/api/ws'],
  ['', undefined, 'http://localhost:8000', 'ws://localhost:8000/api/ws'],
])('with "%s" set and run from %s the backend is at %s', (setting, hostUri, address, live) => {
  process.env.EXPO_PUBLIC_API_URL = setting;
  jest.doMock('expo-constants', () => ({ __esModule: true, default: { expoConfig: { hostUri } } }));
  jest.isolateModules(() => {
    const { API_BASE_URL, resolveRealtimeUrl } = jest.requireActual<typeof import('@/core/config')>('@/core/config');
    expect(API_BASE_URL).toBe(address);
    expect(resolveRealtimeUrl(API_BASE_URL)).toBe(live);
  });
});
