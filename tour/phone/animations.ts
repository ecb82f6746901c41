/*
 * Stands in for the native modules of Worklets and Reanimated. Values sent to the animation
 * runtime are wrapped with a `kind`, and when a worklet follows, `readWorklet` uses the kinds in
 * its closure to find plain functions that its code calls. The versions are taken from the
 * packages themselves, because the libraries compare the native version with their own.
 */
import { version as reanimatedVersion } from 'react-native-reanimated/package.json';
import flags from 'react-native-reanimated/src/featureFlags/staticFlags.json';
import { version as workletsVersion } from 'react-native-worklets/package.json';

import { type Device, withAllMethods, nothing } from './standIn';

/** A value that is sent to the animation runtime. */
type Sent<Value = unknown> = { kind: string; value: Value };
type Worklet = {
  __closure: Sent<Record<string, Sent>>;
  __initData: Sent<{ code: Sent<string>; location?: Sent<string> }>;
};

const SENDS = 'createSerializable';

/** Runs no animation, but checks every worklet that is sent to the animation runtime. */
export function animations({ complain }: Device) {
  let handlers = 0;
  const worklets: Record<string, unknown> = {
    createSerializableWorklet(worklet: Worklet) {
      readWorklet(worklet, complain);
      return { kind: 'Worklet', value: worklet };
    },
    createShareable: (_: unknown, initial: unknown) => ({ initial }),
    // Unwraps a sent value, so that the two getters below return the plain one: `{ kind: 'Number',
    // value: 3 }` is read back as 3.
    createSynchronizable: (value?: Sent) => ({ value: value?.kind ? value.value : value }),
    synchronizableGetDirty: ({ value }: Sent) => value,
    synchronizableGetBlocking: ({ value }: Sent) => value,
    getStaticFeatureFlag: () => false,
  };
  // The kind is the rest of the method's name: `createSerializableFunction` gives "Function".
  // `readWorklet` depends on "Function" and "Object".
  const send = (name: string) => (value: unknown) => ({ kind: name.slice(SENDS.length), value });

  return {
    _WORKLETS_VERSION_CPP: workletsVersion,
    _REANIMATED_VERSION_CPP: reanimatedVersion,
    __workletsModuleProxy: new Proxy(worklets, {
      // The order matters: `createSerializableWorklet` also starts with the prefix, and would skip
      // the check if the methods above didn't come first.
      get: (_, name: string) => worklets[name] ?? (name.startsWith(SENDS) ? send(name) : nothing),
    }),
    __reanimatedModuleProxy: withAllMethods(
      {
        getStaticFeatureFlag: (name: keyof typeof flags) => flags[name] ?? false,
        getSettledUpdates: () => [],
        registerEventHandler: () => ++handlers,
      },
      nothing,
    ),
  };
}

/**
 * Reports a worklet that calls a plain function, which would crash the app. It may pass one on, as to `scheduleOnRN`.
 */
function readWorklet({ __closure, __initData }: Worklet, complain: Device['complain']) {
  const { code, location } = __initData.value;
  // Worklets of libraries are not checked. One without a location is, and its code is then
  // reported in place of a file.
  if (location?.value.includes('node_modules')) return;
  const file = location?.value.replace(/^.*\/src\//, 'src/') ?? code.value;

  // Searches the text for a call. For `props.onEnd`, both `props.onEnd(` and `props?.onEnd?.(`
  // match, but `scheduleOnRN(props.onEnd)` doesn't, since no bracket opens after the name. A
  // longer path such as `other.props.onEnd(` is ruled out by the character in front.
  const isCalled = (path: string) =>
    new RegExp(`[^\\w.]${path.replaceAll('$', '\\$').replaceAll('.', '\\??\\.')}(\\?\\.)?\\(`).test(code.value);
  // Follows nested objects, extending the path as the code would write it. Keys that can't follow
  // a dot, such as "on-end", are passed over.
  const look = (path: string, { kind, value }: Sent) => {
    if (kind === 'Function' && isCalled(path)) complain(`a worklet calls "${path}", which is no worklet\nin ${file}`);
    if (kind !== 'Object') return;
    for (const [key, inner] of Object.entries(value as Record<string, Sent>))
      if (/^[\w$]+$/.test(key)) look(`${path}.${key}`, inner);
  };
  for (const [name, sent] of Object.entries(__closure.value)) look(name, sent);
}
