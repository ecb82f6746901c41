import { version as reanimatedVersion } from 'react-native-reanimated/package.json';
import flags from 'react-native-reanimated/src/featureFlags/staticFlags.json';
import { version as workletsVersion } from 'react-native-worklets/package.json';

import { type Device, lenient, nothing } from './standIn';

/** A value on its way to the animations' runtime. */
type Sent<Value = unknown> = { kind: string; value: Value };
type Worklet = {
  __closure: Sent<Record<string, Sent>>;
  __initData: Sent<{ code: Sent<string>; location?: Sent<string> }>;
};

const SENDS = 'createSerializable';

/** No animation runs, but every worklet that is sent to their runtime is read. */
export function animations({ complain }: Device) {
  let handlers = 0;
  const worklets: Record<string, unknown> = {
    createSerializableWorklet(worklet: Worklet) {
      readWorklet(worklet, complain);
      return { kind: 'Worklet', value: worklet };
    },
    createShareable: (_: unknown, initial: unknown) => ({ initial }),
    createSynchronizable: (value?: Sent) => ({ value: value?.kind ? value.value : value }),
    synchronizableGetDirty: ({ value }: Sent) => value,
    synchronizableGetBlocking: ({ value }: Sent) => value,
    getStaticFeatureFlag: () => false,
  };
  const send = (name: string) => (value: unknown) => ({ kind: name.slice(SENDS.length), value });

  return {
    _WORKLETS_VERSION_CPP: workletsVersion,
    _REANIMATED_VERSION_CPP: reanimatedVersion,
    __workletsModuleProxy: new Proxy(worklets, {
      get: (_, name: string) => worklets[name] ?? (name.startsWith(SENDS) ? send(name) : nothing),
    }),
    __reanimatedModuleProxy: lenient(
      {
        getStaticFeatureFlag: (name: keyof typeof flags) => flags[name] ?? false,
        getSettledUpdates: () => [],
        registerEventHandler: () => ++handlers,
      },
      nothing,
    ),
  };
}

/** A plain function may be handed on, as to `scheduleOnRN`; calling it ends the app. */
function readWorklet({ __closure, __initData }: Worklet, complain: Device['complain']) {
  const { code, location } = __initData.value;
  if (location?.value.includes('node_modules')) return;
  const file = location?.value.replace(/^.*\/src\//, 'src/') ?? code.value;

  const isCalled = (path: string) =>
    new RegExp(`[^\\w.]${path.replaceAll('$', '\\$').replaceAll('.', '\\??\\.')}(\\?\\.)?\\(`).test(code.value);
  const look = (path: string, { kind, value }: Sent) => {
    if (kind === 'Function' && isCalled(path)) complain(`a worklet calls "${path}", which is no worklet\nin ${file}`);
    if (kind !== 'Object') return;
    for (const [key, inner] of Object.entries(value as Record<string, Sent>))
      if (/^[\w$]+$/.test(key)) look(`${path}.${key}`, inner);
  };
  for (const [name, sent] of Object.entries(__closure.value)) look(name, sent);
}
