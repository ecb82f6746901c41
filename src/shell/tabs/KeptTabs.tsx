import { Tabs } from 'expo-router/js-tabs';
import type { ComponentProps } from 'react';
import { Platform } from 'react-native';

import { BRAND_NAME } from '@/design/tokens/brand';
import { keep } from '@/shell/navigation/keep';

type RouterChange = NonNullable<ComponentProps<typeof Tabs>['UNSTABLE_router']>;

/** The router remembers a tab that was replaced, and going back would lead to whatever sent its visitor away. */
const forgetReplaced: RouterChange = (original) => ({
  getStateForAction(state, action, options) {
    if (action.type !== 'REPLACE') return original.getStateForAction(state, action, options);
    const before = { ...state, history: state.history.slice(0, -1) };
    return original.getStateForAction(before, { ...action, type: 'JUMP_TO' }, options);
  },
});

/** A browser keeps every visit; on a phone the back key leads to each tab once. */
const backBehavior = Platform.OS === 'web' ? 'fullHistory' : 'history';

const noBar = () => null;

/**
 * Tabs that stay as they were left; every page draws its own bars.
 * Those behind aren't frozen: on a phone `freezeOnBlur` starts a render loop at the fourth change of tab.
 */
export function KeptTabs() {
  return (
    <Tabs
      tabBar={noBar}
      backBehavior={backBehavior}
      screenOptions={{ title: BRAND_NAME, headerShown: false, animation: 'none' }}
      screenLayout={keep}
      UNSTABLE_router={forgetReplaced}
    />
  );
}
