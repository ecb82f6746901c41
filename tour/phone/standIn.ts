import type { Clock } from './clock';

/** What the stand-ins for native code share. */
export type Device = {
  clock: Clock;
  /** Both the plain and the secure storage. */
  stored: Map<string, string>;
  /** The link that opens the app. */
  link: string;
  answer: (request: Request) => Promise<Response>;
  /** Runs the app's code and reports what it throws. */
  guarded: (work: () => unknown) => void;
  complain: (cause: string) => void;
  /** Called with the text to which a screen reader is sent. */
  onScreenReader: (text: string) => void;
};

export const SCREEN = { x: 0, y: 0, width: 390, height: 844 };
export const INSETS = { top: 24, bottom: 24, left: 0, right: 0 };

/** Modules that this app doesn't have on a phone, or without which their package uses a fallback. */
const ABSENT =
  /Performance|SQLite|Observer|DevTools|^(Timing|UIManager|RedBox|ExpoModulesCore|RNEdgeToEdge|PlatformLocalStorage|NativeUnimoduleProxy|EXDevLauncher|ExpoGo|ExpoUpdates|NativeAnimatedTurboModule)$/;

export const nothing = () => undefined;

/** Adds all missing methods to an object. By default they do nothing and return a resolved promise. */
export const withAllMethods = (known: object, other: () => unknown = () => Promise.resolve(null)) =>
  new Proxy(known, {
    get: (_, key) =>
      key in known || typeof key !== 'string' || key === 'then' || key.startsWith('_')
        ? (Reflect.get(known, key) as unknown)
        : other,
  });

/** An object with a module for every name, which is created at its first use. */
export function registry(make: (name: string) => object) {
  const made: Record<string, object> = {};
  return new Proxy(made, {
    get: (_, name) => (typeof name !== 'string' || ABSENT.test(name) ? undefined : (made[name] ??= make(name))),
  });
}
