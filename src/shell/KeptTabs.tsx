import { Tabs } from 'expo-router/js-tabs';
import type { ComponentProps } from 'react';

import { BRAND_NAME } from '@/design/tokens/brand';

type RouterChange = NonNullable<ComponentProps<typeof Tabs>['UNSTABLE_router']>;

/** The router remembers a tab that was replaced, and going back would lead to whatever sent its visitor away. */
const forgetReplaced: RouterChange = (original) => ({
  getStateForAction(state, action, options) {
    const next = original.getStateForAction(state, action, options);
    const [left, opened] = [state, next].map((tabs) => tabs?.routes[tabs.index ?? 0]?.key);
    if (action.type !== 'REPLACE' || !next || !opened) return next;
    const kept = state.history.filter(({ key }) => key !== left && key !== opened);
    return { ...next, history: [...kept, { type: 'route', key: opened }] };
  },
});

const noBar = () => null;

/** Tabs that stay as they were left; every page draws its own bars. */
export function KeptTabs() {
  return (
    <Tabs
      tabBar={noBar}
      backBehavior="history"
      screenOptions={{ title: BRAND_NAME, headerShown: false, animation: 'none', freezeOnBlur: true }}
      UNSTABLE_router={forgetReplaced}
    />
  );
}
