import { type ReactNode, type Ref, useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';

import { Press } from '@/design/buttons/Press';
import { useRowLift } from '@/design/rows/useCenterLift';
import { measure } from '@/design/tokens/scales';
import { LiftFoot } from '@/features/cards/parts/LiftFoot';

type Props = {
  spot?: Ref<View>;
  onPress?: () => void;
  className: string;
  /** Its looks while its row is lifted. */
  raised: string;
  picture: ReactNode;
  children: ReactNode;
};

/** What a card is drawn on. It is no button itself, since it holds buttons: keys and readers go to those. */
export function CardBody({ spot, className, picture, children, ...surface }: Props) {
  const { wide, onLayout } = useWide();
  return (
    <View ref={spot} collapsable={false} onLayout={onLayout} className="min-w-0 flex-1">
      <LiftFoot />
      <Press
        {...surface}
        accessible={false}
        tabIndex={-1}
        drifting={useRowLift()}
        className={`grow outline-none ${wide ? 'flex-row gap-md' : ''} ${className}`}
      >
        <View className={wide ? 'w-1/2' : undefined}>{picture}</View>
        <View className={wide ? 'min-w-0 flex-1 pr-sm' : 'grow'}>{children}</View>
      </Press>
    </View>
  );
}

/** Half of a large window would make a picture as high as the window, so there it stands beside the text. */
function useWide() {
  const [wide, setWide] = useState(false);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width) setWide(layout.width >= measure.narrow); // 0 while its page is hidden
  };
  return { wide, onLayout };
}
