import { readFileSync } from 'node:fs';
import vm from 'node:vm';

import { type Fiber, functionOf, nameOf } from './fibers';

const MODULE_END = /^\},(\d+),.*,"([^"]+)"\);$/gm;
const STACK_FRAME = /at (?:(\S+) .*)?\(?bundle:(\d+):/g;
/** How many lines of a stack are reported. */
const TRAIL = 5;

/** Loads the app's bundle, and finds the source files of its functions and components. */
export function loadApp(bundle: string) {
  const code = readFileSync(bundle, 'utf8').replace(/^\/\/# sourceURL.*/m, '');
  const modules = [...code.matchAll(MODULE_END)].map(({ index, 1: id, 2: file }) => ({ end: index, id, file: file! }));
  const ids = new Map(modules.map(({ file, id }) => [file, Number(id)]));
  const ownFileAt = (offset: number) => modules.find(({ end }) => end >= offset)?.file.match(/^src\/.*/)?.[0];

  let lineStarts: number[] | undefined;
  const startOf = (line: number) => (lineStarts ??= [...code.matchAll(/^/gm)].map(({ index }) => index))[line - 1] ?? 0;

  const offsets = new Map<string, number>();
  function fileOf(component: unknown) {
    if (typeof component !== 'function') return undefined;
    const text = component.toString();
    if (!offsets.has(text)) offsets.set(text, code.indexOf(text));
    return ownFileAt(offsets.get(text)!);
  }

  const trail = (steps: string[]) => [...new Set(steps)].slice(0, TRAIL).join('');

  return {
    script: new vm.Script(code, { filename: 'bundle' }),
    idOf(file: string) {
      const id = ids.get(file);
      if (id === undefined) throw new Error(`The tour reads ${file}, which the bundle no longer holds`);
      return id;
    },
    /** The app's own functions in a stack, one per line. */
    callers: (stack: string) =>
      trail(
        [...stack.matchAll(STACK_FRAME)].flatMap(([, name = 'a function', line]) => {
          const file = ownFileAt(startOf(Number(line)));
          return file ? [`\nin ${name}, ${file}`] : [];
        }),
      ),
    /** The app's own components that created an element, one per line. */
    owners(fiber?: Fiber | null) {
      const steps: string[] = [];
      for (let owner = fiber; owner; owner = owner._debugOwner) {
        const file = fileOf(functionOf(owner));
        if (file) steps.push(`\nin ${nameOf(owner)}, ${file}`);
      }
      return trail(steps);
    },
  };
}

export type App = ReturnType<typeof loadApp>;
