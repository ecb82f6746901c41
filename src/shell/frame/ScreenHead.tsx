import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { AppBar } from '@/shell/frame/AppBar';
import type { ScrollingHead } from '@/shell/frame/useScrollingHead';

export type HeadProps = {
  title?: ReactNode;
  headerRight?: ReactNode;
  /** Stays under the app bar while the content scrolls; in low windows both go along. */
  subHeader?: ReactNode;
};

type Props = HeadProps & { back?: string; hero: boolean; side: number; moving: ScrollingHead };

/** What stands along the top of a screen. */
export function ScreenHead({ title, headerRight, subHeader, back, hero, side, moving }: Props) {
  const { goes, ...head } = moving;
  return (
    <Animated.View {...head} pointerEvents={goes ? 'box-none' : 'auto'}>
      <AppBar title={title} back={back} right={headerRight} inverse={hero} side={side} loose={goes} />
      {subHeader && (
        <View pointerEvents={goes ? 'box-none' : 'auto'} className="pb-sm" style={{ paddingHorizontal: side }}>
          {subHeader}
        </View>
      )}
    </Animated.View>
  );
}
