// Runs all measurements of the web build and prints each with its limit: `npm run speed`.
// Each can also run alone, as in `npx tsx scripts/speed/frames.ts`.
import { spawn } from 'node:child_process';
import { once } from 'node:events';

/** Measurements of time run alone; those that only count run together. */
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
