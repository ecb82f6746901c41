/*
 * Stacks a screen's bottom bars and reports their joint height through `onHeight` at each layout.
 * `Screen` asks `hasBars` first, and mounts `ScreenBars` only if there is something to stack.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActionBar } from '@/design/buttons/ActionBar';
import { TabBar } from '@/shell/tabs/TabBar';
import type { ScreenPlace } from '@/shell/tabs/tabs';

export type BarsProps = ScreenPlace & {
  /** Buttons at the bottom. `failure` is shown above them. */
  actions?: ReactNode;
  failure?: string | null;
  /** Shown below the actions. */
  footer?: ReactNode;
};

type Props = BarsProps & { side: number; onHeight: (height: number) => void };

/**
 * Must agree with what `ScreenBars` draws: if this were true with nothing drawn, the height would
 * stay 0 and `Screen` would hold back its dock. Tabs count only together with `onTabSelect`.
 */
export const hasBars = ({ actions, footer, tabs, onTabSelect }: BarsProps) =>
  Boolean(actions || footer || (tabs && onTabSelect));

/** The bars at the bottom of a screen: actions, footer and tabs. */
export function ScreenBars({ actions, failure, footer, tabs, activeTab, onTabSelect, side, onHeight }: Props) {
  const { bottom } = useSafeAreaInsets();
  // Decides the spacing above it: with an inset of 34, a footer gets 34 below it when it is last,
  // but 0 over a tab bar.
  const tabBar = tabs && onTabSelect && <TabBar items={tabs} active={activeTab} onSelect={onTabSelect} />;
  return (
    <View onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      {actions && (
        <ActionBar last={!footer && !tabBar} failure={failure}>
          {actions}
        </ActionBar>
      )}
      {footer && <View style={{ paddingHorizontal: side, paddingBottom: tabBar ? 0 : bottom }}>{footer}</View>}
      {tabBar}
    </View>
  );
}
