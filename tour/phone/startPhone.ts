/*
 * Starts the bundled app in its own JavaScript engine and returns the handle with which a caller
 * lets time pass, sends events and reads what is drawn. One clock drives everything: nothing on a
 * timer runs until `wait` is called. Faults reach `complain` by several ways: thrown errors
 * through `guarded`, logged ones through the console, and drawing faults through checks of views
 * at each commit and of elements after each wait.
 */
import { format, types } from 'node:util';

import { es } from '../../src/texts/es';
import type { App } from '../app';
import { drawingFaults } from '../drawing';
import { type Fiber, rootOf, within } from '../fibers';
import { styleChecks } from '../styles';
import { animations } from './animations';
import { camera } from './camera';
import { createClock, Restless } from './clock';
import { createEngine } from './engine';
import { expo } from './expo';
import { reactNative } from './reactNative';
import { routerOf } from './router';
import type { Device } from './standIn';
import { createViews } from './views';

type Setting = Pick<Device, 'stored' | 'answer' | 'complain' | 'onScreenReader'> & {
  /** The page on which the app opens. */
  href: string;
  /** The time at which it opens. */
  begun: number;
};

type ReactInternals = { A: { getOwner: () => Fiber | null } | null; recentlyCreatedOwnerStacks: number };

/** An app that draws more often during one wait never rests. */
const MOST_COMMITS = 250;

/** Starts the app on a new phone. */
export function startPhone(app: App, { href, begun, stored, answer, complain, onScreenReader }: Setting) {
  // Catches only what is thrown at once. A promise that `work` returns is not awaited, so its
  // rejection doesn't arrive here.
  const guarded = (work: () => unknown) => {
    try {
      work();
    } catch (failure) {
      complain(`uncaught ${described(app, failure)}`);
    }
  };
  const clock = createClock(guarded);
  const device: Device = { clock, stored, answer, complain, onScreenReader, guarded, link: linkTo(href) };
  // With `begun` at 5000 and 40 milliseconds passed, the app's `Date.now()` gives 5040.
  const engine = createEngine(() => begun + clock.now());
  // Nothing here defines `__r`, so `load` can be called only after the app's script has run.
  const load = <Module>(file: string) => engine.__r(app.idOf(file)) as Module;

  const checks = styleChecks(load);
  const blame = (fiber: Fiber, causes: string[]) => causes.forEach((cause) => complain(cause + app.owners(fiber)));
  const views = createViews(device, (view) => blame(view.fiber, [...checks.ofView(view), ...drawingFaults(view)]));
  const system = reactNative(device);

  // The globals must be in place before the script runs, because its modules read them while they
  // load.
  Object.assign(engine, clock.globals, system.globals, views.globals, animations(device), camera(), {
    expo: expo(device),
    nativeLoggingHook: (text: string, level: number) => level >= 2 && complain(text),
  });
  // Fast refresh would store every component.
  Object.defineProperty(engine, '__ReactRefresh', { set() {} });
  app.script.runInContext(engine, { displayErrors: false });
  load<{ default: { uninstall: () => void } }>(
    'node_modules/react-native/Libraries/LogBox/LogBox.js',
  ).default.uninstall();

  const react =
    load<Record<string, ReactInternals>>(
      'node_modules/react/index.js',
    ).__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE!;
  // React would create a stack for every element, which is slow.
  Object.defineProperty(react, 'recentlyCreatedOwnerStacks', { get: () => Infinity, set() {} });
  engine.console.warn = engine.console.error = (...said: unknown[]) => {
    // The engine has its own `Error` class, so `instanceof` with Node's would miss the app's
    // errors. If an error is found, the other arguments are left out.
    const failure = said.find(types.isNativeError);
    // While React draws, the owner names the component. At other times the call stack has to tell
    // the place.
    const place = app.owners(react.A?.getOwner()) || app.callers(new Error().stack ?? '');
    complain(failure ? described(app, failure) : format(...said).trim() + place);
  };
  // Comes after the console is replaced, so that warnings of the first drawing are reported too.
  engine.RN$AppRegistry.runApplication('main', views.launch);

  const root = () => {
    const top = views.top();
    return top && rootOf(top.fiber);
  };
  // An element that isn't drawn again keeps its props object, so it is checked once and not after
  // every wait. Being weak, the set doesn't keep old props in memory.
  const checked = new WeakSet<object>();
  function inspect(tree: Fiber) {
    for (const fiber of within(tree)) {
      const props = fiber.memoizedProps;
      // A text's fiber has the bare string as its props, so this must come before strings are
      // skipped. It is reported after every wait during which the screen stays.
      if (props === es.errorPages.crash.description) complain(CRASHED);
      if (!props || typeof props === 'string' || checked.has(props)) continue;
      checked.add(props);
      blame(fiber, checks.ofElement(fiber));
    }
  }

  return {
    root,
    emit: views.emit,
    commits: views.commits,
    now: () => begun + clock.now(),
    /** Lets `span` milliseconds pass, and checks what is drawn then. */
    async wait(span: number) {
      const before = views.commits();
      await clock.pass(span, () => {
        // The limit counts from the start of this wait. With 10 commits before, it throws once
        // there are 261, and the drawn tree isn't inspected.
        if (views.commits() - before > MOST_COMMITS) throw new Restless();
      });
      const tree = root();
      if (tree) inspect(tree);
    },
    ...routerOf(load),
    /** Opens a page as a link from another app does. */
    open: (to: string) => system.tell('url', { url: linkTo(to) }),
    pressBack: () => system.tell('hardwareBackPress', {}),
  };
}

export type Phone = ReturnType<typeof startPhone>;

export const CRASHED = 'the crash screen is shown';

/** An error's message and its place in the app's code. */
export const described = (app: App, failure: unknown) =>
  types.isNativeError(failure)
    ? `${failure.name}: ${failure.message}` +
      app.callers(`${failure.stack}\n${String(Reflect.get(failure, 'componentStack'))}`)
    : format(failure);

const linkTo = (href: string) => `varelo://${href}`;
