import { formatPhoneInternational, getPhoneExample, toE164 } from '@/core/format/numberingPlans';
import { dialUrl } from '@/core/format/phones';

test.each([
  ['099 123-4567', 'EC', '+593991234567'],
  ['0991234567', 'ecuador', '+593991234567'],
  [' +34 612 34 56 78', 'EC', '+34612345678'],
  ['34612345678', 'EC', null],
  ['0901234567', 'EC', null], // well formed, but nobody has it
  ['099 123 4567', 'ZZ', null],
  ['+', 'EC', null],
  ['', 'EC', null],
])('%j typed in %s is %s', (typed, country, number) => {
  expect(toE164(typed, country)).toBe(number);
});

test('a stored number reads the same with and without its plus', () => {
  expect(['+593991234567', '593991234567'].map(formatPhoneInternational)).toEqual(Array(2).fill('+593 99 123 4567'));
  expect(['00', null].map(formatPhoneInternational)).toEqual(['+00', '']);
});

test('the example is a number that may be typed', () => {
  expect(toE164(getPhoneExample('ec'), 'EC')).toMatch(/^\+593/);
  expect(getPhoneExample('ZZ')).toBe('');
});

test.each([
  ['593 99 123 4567', 'tel:+593991234567'],
  ['(099) 123-4567', 'tel:0991234567'],
  ['', 'tel:'],
])('%j is called at %s', async (stored, address) => {
  expect(await dialUrl(stored)).toBe(address);
});
