// A process of the tour: it gets one stop at a time and reports on it.
import { loadApp } from './app';
import { Restless } from './phone/clock';
import { CRASHED, described } from './phone/startPhone';
import type { Stop } from './stops';
import { visit } from './visit';

export type Report = { step: string } | { texts: string[] } | { cause: string } | { done: true };

/** This section throws an error, to check that the crash screen is drawn and the tour notices it. */
const BROKEN_ON_PURPOSE = '/gallery?section=broken';

const app = loadApp(process.argv[2]!);
const report = (what: Report) => void process.send!(what);
let complain = (cause: string) => report({ cause });

async function take(stop: Stop) {
  const causes = new Set<string>();
  const isMeant = (cause: string) => stop.page === BROKEN_ON_PURPOSE && (cause === CRASHED || /on purpose/.test(cause));
  complain = (cause) => {
    if (!causes.has(cause) && !isMeant(cause)) report({ cause });
    causes.add(cause);
  };

  const witness = {
    onStep: (step: string) => report({ step }),
    onTexts: (texts: string[]) => report({ texts }),
    complain,
  };
  await visit(app, stop, witness).catch((failure: unknown) =>
    complain(failure instanceof Restless ? failure.message : described(app, failure)),
  );
  if (stop.page === BROKEN_ON_PURPOSE && !causes.has(CRASHED)) complain('a broken page shows no crash screen');
  report({ done: true });
}

Error.stackTraceLimit = 40;
console.error = (failure: unknown) =>
  complain(`the backend fails: ${failure instanceof Error ? failure.stack : String(failure)}`);
process.on('unhandledRejection', (failure) => complain(`nobody catches ${described(app, failure)}`));
process.on('message', (stop: Stop) => void take(stop));
process.on('disconnect', () => process.exit());
