/** Fixed values for single traits; of a list, the seed picks one. */
export type TraitOverrides = Record<string, number | readonly number[]>;

type SeedOptions = { normalize?: boolean; traits?: TraitOverrides };

function mix(hash: number, bytes: Iterable<number>) {
  let mixed = hash;
  for (const byte of bytes) {
    const product = Math.imul(mixed ^ byte, 0xcc9e2d51);
    mixed = (product << 13) | (product >>> 19);
  }
  return mixed >>> 0;
}

const utf8 = (text: string) => new TextEncoder().encode(text);

export function seedHash(seed: string, normalize = true) {
  const text = normalize ? seed.normalize('NFC').trim().toLowerCase() : seed;
  return mix(0x6a09e667 ^ text.length, utf8(text));
}

/** A number from 0 up to 1 that depends on the seed and the key alone, never on what else was read. */
export function traitValue(hash: number, key: string) {
  // No UTF-8 text contains this byte, so a seed and a key never run into each other.
  let value = mix(mix(hash, [0xff]), utf8(key));
  value = Math.imul(value ^ (value >>> 16), 0x85ebca6b);
  value = Math.imul(value ^ (value >>> 13), 0xc2b2ae35);
  return ((value ^ (value >>> 16)) >>> 0) / 2 ** 32;
}

const bounded = (value: number) => (value >= 1 ? 0.999999 : value > 0 ? value : 0);

export function traitReader(seed: string, { normalize, traits }: SeedOptions = {}) {
  const hash = seedHash(seed, normalize ?? true);

  const raw = (key: string) => {
    const own = traitValue(hash, key);
    const fixed = traits?.[key];
    const taken = typeof fixed === 'object' ? fixed[Math.floor(own * fixed.length)] : fixed;
    return taken == null ? own : bounded(taken);
  };

  return {
    raw,
    num: (key: string, low: number, high: number) => low + raw(key) * (high - low),
    int: (key: string, low: number, high: number) => low + Math.floor(raw(key) * (high - low + 1)),
    bool: (key: string) => raw(key) < 0.5,
    jitter: (key: string, amplitude: number) => (2 * raw(key) - 1) * amplitude,
  };
}

export type TraitReader = ReturnType<typeof traitReader>;
