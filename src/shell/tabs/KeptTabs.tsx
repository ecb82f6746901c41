import { Tabs } from 'expo-router/js-tabs';
import type { ComponentProps } from 'react';
import { Platform } from 'react-native';

import { BRAND_NAME } from '@/design/tokens/brand';
import { keepMounted } from '@/shell/navigation/keepMounted';

type RouterChange = NonNullable<ComponentProps<typeof Tabs>['UNSTABLE_router']>;

/** Removes a replaced tab from the history. Otherwise going back would open the page that has just redirected. */
const forgetReplaced: RouterChange = (original) => ({
  getStateForAction(state, action, options) {
    if (action.type !== 'REPLACE') return original.getStateForAction(state, action, options);
    const before = { ...state, history: state.history.slice(0, -1) };
    return original.getStateForAction(before, { ...action, type: 'JUMP_TO' }, options);
  },
});

/** In a browser, going back repeats every visit; on a phone it opens each tab once. */
const backBehavior = Platform.OS === 'web' ? 'fullHistory' : 'history';

const noBar = () => null;

/**
 * Tabs that stay mounted; every page draws its own bars. They don't use `freezeOnBlur`, which on a phone starts a render
 * loop at the fourth change of tab.
 */
export function KeptTabs() {
  return (
    <Tabs
      tabBar={noBar}
      backBehavior={backBehavior}
      screenOptions={{ title: BRAND_NAME, headerShown: false, animation: 'none' }}
      screenLayout={keepMounted}
      UNSTABLE_router={forgetReplaced}
    />
  );
}
