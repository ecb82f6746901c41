import { ctx } from 'expo-router/_ctx';
import type { ComponentType } from 'react';

import { addTexts } from '@/core/format/translation';
import { createStore, useStore } from '@/core/storage/createStore';

/** A page whose script has loaded, or the reason why it hasn't. */
type Script = { Page?: ComponentType; failure?: Error };

const scripts = createStore<Partial<Record<string, Script>>>({});
const underWay = new Map<string, Promise<boolean>>();

/** The files in `src/app`, as the router names them. */
export const routeFiles = () => ctx.keys();

/** "./(tabs)/orders/index.tsx" is the page "/orders". */
export const pathOf = (file: string) => file.replace(/^\.|\/\([^)]+\)|(\/index)?\.tsx$/g, '') || '/';

export const useScript = (file: string) => useStore(scripts)[file] ?? {};

/** Loads a page and resolves to whether it is there. Unlike the router, it can try again after a failure. */
export function fetchPage(file: string) {
  const note = (script: Script) => scripts.set({ ...scripts.get(), [file]: script });
  const fetching =
    underWay.get(file) ??
    Promise.all([ctx<Promise<{ default: ComponentType }>>(file), fetchTexts(file)]).then(
      ([{ default: Page }]) => {
        note({ Page });
        return true;
      },
      (failure: Error) => {
        underWay.delete(file);
        note({ failure });
        return false;
      },
    );
  underWay.set(file, fetching);
  return fetching;
}

async function fetchTexts(file: string) {
  const isHome = pathOf(file) === '/' || file.endsWith('_layout.tsx');
  if (!isHome) addTexts((await import('@/texts/later')).later);
}

/** Resolves when no page is loading. */
export const pagesArrived = () => Promise.all(underWay.values());
