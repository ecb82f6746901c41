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
  /** Classes while the row is lifted. */
  raised: string;
  picture: ReactNode;
  children: ReactNode;
};

/** A card's surface. It can be pressed, but has no button role, since it holds buttons for keyboards and screen readers. */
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

/** In a large window the picture stands beside the text: above it, it would be as high as the window. */
function useWide() {
  const [wide, setWide] = useState(false);
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    if (layout.width) setWide(layout.width >= measure.narrow); // 0 while its page is hidden
  };
  return { wide, onLayout };
}
