// Tours the Android bundle: `npm run phone -- [--loud] [/page | '/pages*' | person | tabs]…`
import { parseArgs } from 'node:util';

import { freshBundle } from './bundle';
import { allStops, isWanted, type Stop, titleOf } from './stops';
import { takeStops } from './workers';

/** How many places are printed for a complaint, and how many steps for a place. */
const NAMED = 3;

/**
 * Groups complaints by cause while the reports come in, so that a fault met at several stops is
 * printed once, with its places. The names are checked before the bundle is built, so a typing
 * error doesn't cost a build.
 */
async function tour() {
  const { values, positionals } = parseArgs({ options: { loud: { type: 'boolean' } }, allowPositionals: true });
  const stops = chosen(positionals);
  const bundle = freshBundle();
  const begun = Date.now();

  // Each stop has its own log, so reports of different stops may arrive interleaved.
  const logs = new Map(stops.map((stop) => [stop, { steps: [] as string[], lines: [] as string[] }]));
  const places = new Map<string, string[]>();
  await takeStops(bundle, stops, (stop, report) => {
    const { steps, lines } = logs.get(stop)!;
    if ('step' in report) steps.push(report.step);
    if ('cause' in report) {
      // The last steps show how the fault was reached: after steps a, b, c and d, the place reads
      // "b → c → d".
      const place = `${titleOf(stop)}: ${steps.slice(-NAMED).join(' → ')}`;
      places.set(report.cause, [...(places.get(report.cause) ?? []), place]);
    }
    if (!values.loud) return;
    // A stop's lines are printed together once it is done, which keeps them apart from those of
    // other stops.
    if ('done' in report) console.log([titleOf(stop), ...lines].join('\n  '));
    else if ('texts' in report) lines.push(`  ${report.texts.join(' | ')}`);
    else lines.push('step' in report ? report.step : `✗ ${report.cause.split('\n')[0]}`);
  });

  // Sorting makes the order independent of which stop reported first.
  for (const cause of [...places.keys()].toSorted()) console.log(complaint(cause, places.get(cause)!.toSorted()));
  const steps = [...logs.values()].reduce((sum, log) => sum + log.steps.length, 0);
  const seconds = Math.round((Date.now() - begun) / 1000);
  console.log(`\nToured ${stops.length} stops in ${steps} steps and ${seconds} s: ${places.size || 'no'} complaints.`);
  // Setting the code, unlike `process.exit`, lets pending output finish.
  process.exitCode = places.size > 0 ? 1 : 0;
}

function chosen(wanted: string[]): Stop[] {
  const stops = allStops();
  const unknown = wanted.find((one) => !stops.some((stop) => isWanted(stop, one)));
  if (unknown) {
    console.error(`There is no "${unknown}" to tour. Name pages as their files do: / '/orders/[id]' '/vendor*'`);
    process.exit(1);
  }
  // Filtering the stops, not the names, keeps their usual order and takes a stop once even if two
  // names match it.
  return wanted.length > 0 ? stops.filter((stop) => wanted.some((one) => isWanted(stop, one))) : stops;
}

function complaint(cause: string, places: string[]) {
  // With five places, three are printed, followed by "and at 2 more".
  const more = places.length > NAMED ? [`and at ${places.length - NAMED} more`] : [];
  const lines = [...cause.split('\n').slice(0, 14), ...places.slice(0, NAMED).map((place) => `at ${place}`), ...more];
  return `\n✗ ${lines.join('\n    ')}`;
}

void tour();
