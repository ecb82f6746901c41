/*
 * Provides the globals on which React Native's JavaScript starts: the native modules, the
 * scheduler and the registration of callable modules. Modules are looked up by name in `modules`,
 * and an unknown name still gives one with empty constants. Timers, idle work and React's tasks
 * all go through the device's clock, so they advance only while it is passing time. In the other
 * direction, `tell` sends events into the app through the emitter that the app has registered.
 */
import { version } from 'react-native/package.json';

import { type Device, INSETS, withAllMethods, nothing, registry, SCREEN } from './standIn';
import { measuring } from './views';

type Tell = (...values: unknown[]) => void;
type Task = { id?: number };
type Step = (late: boolean) => Step | undefined;
type Emitter = { emit: (name: string, event?: object) => void };

/**
 * A version "1.22.3" becomes 1, 22 and 3. It is read from the installed package because React
 * Native compares the native version with that of its JavaScript.
 */
const [major, minor, patch] = version.split('.').map(Number);
const WINDOW = { ...SCREEN, scale: 3, fontScale: 1 };

/** Stands in for React Native's runtime and native modules, also those of other packages. */
export function reactNative(device: Device) {
  const known = modules(device);
  const callable: Record<string, () => Emitter> = {};
  return {
    /** Sends an event of the system to the app, such as a link or the back key. */
    tell: (name: string, event?: object) => device.guarded(() => callable.RCTDeviceEventEmitter!().emit(name, event)),
    globals: {
      RN$Bridgeless: true,
      // Only the maker is kept, and `tell` calls it for each event. An event sent before the app
      // has registered its emitter throws inside `guarded` and is reported.
      RN$registerCallableModule: (name: string, make: () => Emitter) => (callable[name] = make),
      nativeRuntimeScheduler: scheduler(device),
      nativeModuleProxy: registry((name) =>
        name.includes('FeatureFlags')
          ? withAllMethods({}, nothing)
          : withAllMethods({ getConstants: () => ({}), ...known[name] }),
      ),
    },
  };
}

const constants = (values: object) => ({ getConstants: () => values });

const modules = ({ clock, stored, link, guarded }: Device): Record<string, object> => ({
  PlatformConstants: constants({
    Version: 35,
    Release: '15',
    isTesting: false,
    uiMode: 'normal',
    reactNativeVersion: { major, minor, patch },
  }),
  DeviceInfo: constants({ Dimensions: { window: WINDOW, screen: WINDOW }, isEdgeToEdge: true }),
  SourceCode: constants({ scriptURL: 'http://localhost:8081/index.bundle' }),
  AppState: constants({ initialAppState: 'active' }),
  StatusBarManager: constants({ HEIGHT: INSETS.top, DEFAULT_BACKGROUND_COLOR: 0 }),
  BlobModule: constants({ BLOB_URI_SCHEME: 'content', BLOB_URI_HOST: null }),
  Appearance: { getColorScheme: () => 'light' },
  IntentAndroid: { getInitialURL: () => Promise.resolve(link) },
  AccessibilityInfo: {
    isTouchExplorationEnabled: (tell: Tell) => tell(false),
    isReduceMotionEnabled: (tell: Tell) => tell(false),
    announceForAccessibility: () => {},
  },
  NativeMicrotasksCxx: { queueMicrotask: (work: Tell) => queueMicrotask(() => guarded(work)) },
  NativeIdleCallbacksCxx: {
    // Returns the timer's id, which is what `clock.cancel` needs below.
    requestIdleCallback: (work: Tell) => clock.after(() => work({ timeRemaining: () => 9 }), 1),
    cancelIdleCallback: clock.cancel,
  },
  NativeDOMCxx: {
    ...measuring,
    // Each node counts as connected but has neither parent nor children, so a walk through the
    // tree ends at once.
    linkRootNode: () => ({}),
    isConnected: () => true,
    getChildNodes: () => [],
    getParentNode: () => null,
  },
  RNCSafeAreaContext: constants({ initialWindowMetrics: { frame: SCREEN, insets: INSETS } }),
  RNCAsyncStorage: {
    // The pairs keep the order of `keys`, with null for a missing one. The first argument of
    // `tell` is the error, so null means success. It is called before the method returns.
    multiGet(keys: string[], tell: Tell) {
      const pairs = keys.map((key) => [key, stored.get(key) ?? null]);
      tell(null, pairs);
    },
    multiSet(pairs: [string, string][], tell: Tell) {
      for (const [key, value] of pairs) stored.set(key, value);
      tell(null);
    },
    multiRemove(keys: string[], tell: Tell) {
      for (const key of keys) stored.delete(key);
      tell(null);
    },
  },
  RNCDatePicker: { open: () => Promise.resolve({ action: 'dismissedAction' }) },
  RNCTimePicker: { open: () => Promise.resolve({ action: 'dismissedAction' }) },
  RNGoogleSignin: {
    getConstants: () => ({ SIGN_IN_CANCELLED: 'cancelled' }),
    // The code must equal `SIGN_IN_CANCELLED` above, since that is how a caller can tell a
    // cancelled sign-in from a failure.
    signIn: () => Promise.reject(Object.assign(new Error('Cancelled'), { code: 'cancelled' })),
  },
  RNGestureHandlerModule: { install: () => true },
  WorkletsModule: { installTurboModule: () => true },
  ReanimatedModule: { installTurboModule: () => true },
});

const scheduler = ({ clock }: Device) => ({
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  // The priority is ignored: tasks due at the same time run in the order in which they were
  // planned. A step that returns a function has more to do, and that function gets a new timer.
  unstable_scheduleCallback(_: number, first: Step) {
    const task: Task = {};
    const plan = (step?: Step) => {
      // The id is replaced for every further step while the task object stays the same, so
      // cancelling the task finds the timer that is waiting now.
      if (typeof step === 'function') task.id = clock.after(() => plan(step(false)));
    };
    plan(first);
    return task;
  },
  unstable_cancelCallback: ({ id }: Task) => clock.cancel(id),
  // Equals `unstable_NormalPriority`.
  unstable_getCurrentPriorityLevel: () => 3,
  // The clock stands still while code runs, so there is no time slice that could be used up.
  unstable_shouldYield: () => false,
  unstable_requestPaint: nothing,
  unstable_now: clock.now,
});
