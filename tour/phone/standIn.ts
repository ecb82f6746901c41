import type { Clock } from './clock';

/** What the stand-ins for the native side have to work with. */
export type Device = {
  clock: Clock;
  /** Plain and secure storage in one. */
  stored: Map<string, string>;
  /** The link by which the app is started. */
  link: string;
  answer: (request: Request) => Promise<Response>;
  /** Runs the app's code, and complains of what it throws. */
  guarded: (work: () => unknown) => void;
  complain: (cause: string) => void;
  /** Is told what a screen reader is sent to. */
  hear: (text: string) => void;
};

export const SCREEN = { x: 0, y: 0, width: 390, height: 844 };
export const INSETS = { top: 24, bottom: 24, left: 0, right: 0 };

/** Modules that a phone with this app doesn't have, or whose absence makes their package do without them. */
const ABSENT =
  /Performance|SQLite|Observer|DevTools|^(Timing|UIManager|RedBox|ExpoModulesCore|RNEdgeToEdge|PlatformLocalStorage|NativeUnimoduleProxy|EXDevLauncher|ExpoGo|ExpoUpdates|NativeAnimatedTurboModule)$/;

export const nothing = () => undefined;

/** Whatever method isn't spelled out is `other`: by default it does nothing, and succeeds. */
export const lenient = (known: object, other: () => unknown = () => Promise.resolve(null)) =>
  new Proxy(known, {
    get: (_, key) =>
      key in known || typeof key !== 'string' || key === 'then' || key.startsWith('_')
        ? (Reflect.get(known, key) as unknown)
        : other,
  });

/** Has a module for every name, made when it is first asked for. */
export function registry(make: (name: string) => object) {
  const made: Record<string, object> = {};
  return new Proxy(made, {
    get: (_, name) => (typeof name !== 'string' || ABSENT.test(name) ? undefined : (made[name] ??= make(name))),
  });
}
