import { seedHash, traitReader, traitValue } from '@/mascot/traits';

test.each([
  ['guest', 0x00c9e9df],
  ['  Guest\n', 0x00c9e9df],
  ['', 0x6a09e667],
  ['Ñandú', 0x79ef8a6d],
  ['ÑANDÚ'.normalize('NFD'), 0x79ef8a6d],
  ['\u{1F600}', 0x7f1539cc],
])('the seed %j', (seed, hash) => {
  expect(seedHash(seed)).toBe(hash);
});

test('a seed taken as it stands', () => {
  expect(seedHash('  Guest\n', false)).toBe(0x190389bc);
});

test.each([
  ['shape', 0x034ec7a0],
  ['hue', 0xf79a0072],
  ['tone', 0xe3a76a49],
])('the trait %j', (key, value) => {
  expect(traitValue(0x00c9e9df, key)).toBe(value / 2 ** 32);
});

test('fixed traits stay below 1, and one of a list is always the same', () => {
  const own = traitReader('guest').raw('hue');
  const fixed = (hue: number | number[]) => traitReader('guest', { traits: { hue } }).raw('hue');
  expect([fixed(1), fixed(-3), fixed(NaN), fixed(0.25), fixed([]), fixed([0.1, 0.2])]).toEqual([
    0.999999,
    0,
    0,
    0.25,
    own,
    0.2,
  ]);
});
