import vm from 'node:vm';

/** What Node has, or will have, and the phone's engine doesn't. `.oxlintrc.json` forbids the same in the code. */
const LACKING = [
  'Array.prototype.toSorted',
  'Array.fromAsync',
  'Object.groupBy',
  'Map.groupBy',
  'Promise.withResolvers',
  'Promise.try',
  'Object.getPrototypeOf(Int8Array).prototype.toReversed',
  'Object.getPrototypeOf(Int8Array).prototype.toSorted',
  'Object.getPrototypeOf(Int8Array).prototype.with',
  'Intl.DateTimeFormat.prototype.formatRange',
  'Intl.DateTimeFormat.prototype.formatRangeToParts',
  'Intl.NumberFormat.prototype.formatRange',
  'Intl.NumberFormat.prototype.formatRangeToParts',
  'RegExp.prototype.unicodeSets',
  'Iterator',
  'Atomics',
  'SharedArrayBuffer',
  'FinalizationRegistry',
  'WebAssembly',
];

const INTL = ['Collator', 'NumberFormat', 'DateTimeFormat', 'getCanonicalLocales'];

/** Creates a JavaScript context with the features of the phone's engine. Returns its global object. */
export function createEngine(now: () => number) {
  const engine = vm.createContext(vm.constants.DONT_CONTEXTIFY);
  const inside = <Value>(code: string) => vm.runInContext(code, engine) as Value;

  inside(LACKING.map((name) => `delete ${name};`).join(''));
  keepOnly(inside('Intl'), INTL);
  keepOnly(inside('Object.getPrototypeOf(Object.getPrototypeOf([].values()))'), []); // the iterator helpers
  makeRepeatable(engine as typeof globalThis, now);

  return Object.assign(engine, {
    global: engine,
    window: engine,
    RegExp: withoutFlagV(inside('RegExp')),
    TextEncoder,
    atob,
    btoa,
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker() {} },
  });
}

/** Replaces the clock and the random numbers of a global object, so that every run is the same. */
export function makeRepeatable(global: typeof globalThis, now: () => number) {
  let seed = 1;
  global.Math.random = () => (seed = (seed * 48_271) % 2_147_483_647) / 2_147_483_647;
  const Plain = global.Date.prototype.constructor as DateConstructor;
  Plain.now = now;
  global.Date = new Proxy(Plain, {
    construct: (_, values, kind) => Reflect.construct(Plain, values.length > 0 ? values : [now()], kind),
  });
}

function keepOnly(owner: object, kept: string[]) {
  for (const name of Object.getOwnPropertyNames(owner)) if (!kept.includes(name)) Reflect.deleteProperty(owner, name);
}

function withoutFlagV(Plain: RegExpConstructor) {
  const make = ([pattern, flags]: string[]) => {
    if (flags?.includes('v')) throw new SyntaxError('Invalid RegExp: the phone knows no flag "v"');
    return new Plain(pattern!, flags);
  };
  return new Proxy(Plain, { construct: (_, values) => make(values), apply: (_, __, values) => make(values) });
}
