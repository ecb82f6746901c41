// Takes all measurements of the browser's build, and prints each beside its limit: `npm run speed`.
// Every one also runs by itself, as in `npx tsx scripts/speed/frames.ts`.
import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** What is timed has the machine to itself; what is only counted shares it. */
const TURNS = [
  ['start'],
  ['opening'],
  ['full'],
  ['frames'],
  ['windows'],
  ['resting', 'memory'],
  ['catalogue'],
  ['counter'],
  ['stock'],
  ['sales'],
  ['gallery'],
];

async function take(name: string) {
  const script = spawn(process.execPath, ['--import', 'tsx', `scripts/speed/${name}.ts`], { stdio: 'inherit' });
  const [status] = await once(script, 'exit');
  if (status !== 0) process.exitCode = 1;
}

async function main() {
  for (const turn of TURNS) await Promise.all(turn.map(take));
}

void main();
