import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';

import type { Stop } from './stops';
import type { Report } from './worker';

const WORKERS = Number(process.env.WORKERS) || Math.ceil(Math.min(availableParallelism(), 8) / 2);
/** In milliseconds. A step takes a fraction of a second, unless the app hangs or the machine is very busy. */
const LONGEST_STEP = 180_000;
const LONGEST_TOUR = 40 * 60_000;
/** Old phones leave memory behind, so a process is replaced after this many stops. */
const STOPS_A_WORKER = 12;

/** Distributes the stops over several processes. They are independent, so their order doesn't matter. */
export async function takeStops(bundle: string, stops: Stop[], onReport: (stop: Stop, report: Report) => void) {
  const queue = [...stops];
  const end = Date.now() + LONGEST_TOUR;

  async function work() {
    while (queue.length > 0) {
      const worker = fork(`${__dirname}/worker.ts`, [bundle], {
        env: { ...process.env, TZ: 'America/Guayaquil' },
        execArgv: [...process.execArgv, '--max-semi-space-size=64', '--no-flush-bytecode'],
      });
      for (let taken = 0; taken < STOPS_A_WORKER && queue.length > 0; taken++) {
        const stop = queue.shift()!;
        if (!(await visitWith(worker, stop, (report) => onReport(stop, report)))) break;
        if (Date.now() > end) for (const left of queue.splice(0)) onReport(left, { cause: 'the tour ran out of time' });
      }
      worker.kill('SIGKILL');
    }
  }
  await Promise.all(Array.from({ length: WORKERS }, work));
}

/** Returns whether the worker can take another stop. */
function visitWith(worker: ChildProcess, stop: Stop, onReport: (report: Report) => void) {
  return new Promise<boolean>((resolve) => {
    const finish = (cause?: string) => {
      clearTimeout(patience);
      worker.removeAllListeners('message').removeAllListeners('exit');
      if (cause) onReport({ cause });
      onReport({ done: true });
      resolve(!cause);
    };
    const awaitStep = () => setTimeout(() => finish('the app hangs, and never comes to rest'), LONGEST_STEP);
    let patience = awaitStep();
    worker.on('exit', () => finish("the tour's process has ended"));
    worker.on('message', (report: Report) => {
      if ('done' in report) return finish();
      if ('step' in report) {
        clearTimeout(patience);
        patience = awaitStep();
      }
      onReport(report);
    });
    worker.send(stop);
  });
}
