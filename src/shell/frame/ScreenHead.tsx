import type { ReactNode } from 'react';
import { View } from 'react-native';

import { AppBar } from '@/shell/frame/AppBar';

export type HeadProps = {
  title?: ReactNode;
  headerRight?: ReactNode;
  /** Stays under the app bar while the content scrolls; in low windows both scroll along. */
  subHeader?: ReactNode;
};

type Props = HeadProps & { back?: string; hero?: boolean; side: number };

/** The app bar and the sub-header. */
export function ScreenHead({ title, headerRight, subHeader, back, hero, side }: Props) {
  return (
    <>
      <AppBar title={title} back={back} right={headerRight} inverse={hero} side={side} />
      {subHeader && (
        <View className="pb-sm" style={{ paddingHorizontal: side }}>
          {subHeader}
        </View>
      )}
    </>
  );
}
