import { Linking } from 'react-native';

import { API_BASE_URL } from '@/core/config';
import { isOutsideAddress, openOutside } from '@/core/externalLinks';

test.each([
  ['https://pay.example/a?b=1', true],
  [`${API_BASE_URL}/facebook/1`, true],
  ['http://pay.example/', false],
  [`http://${new URL(API_BASE_URL).hostname}:1/`, false],
  ['javascript:alert(1)', false],
  ['file:///etc/hosts', false],
  ['varelo://profile', false],
  ['//pay.example', false],
  ['', false],
])('an answer may lead to %j: %s', (address, allowed) => {
  expect(isOutsideAddress(address)).toBe(allowed);
});

test('an address that no app opens doesn’t throw', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('No app'));
  expect(await openOutside('tel:+593991234567')).toBe(false);
  open.mockResolvedValue(true);
  expect(await openOutside('tel:+593991234567')).toBe(true);
  expect(await openOutside('file:///etc/hosts')).toBe(false);
  expect(open).toHaveBeenCalledTimes(2);
});
