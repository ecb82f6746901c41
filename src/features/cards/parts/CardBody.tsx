import type { ReactNode, Ref } from 'react';
import { View } from 'react-native';

import { Press } from '@/design/buttons/Press';
import { useRowLift } from '@/design/rows/useCenterLift';
import { LiftFoot } from '@/features/cards/parts/LiftFoot';

type Props = {
  spot?: Ref<View>;
  onPress?: () => void;
  className: string;
  /** Its looks while its row is lifted. */
  raised: string;
  children: ReactNode;
};

/** What a card is drawn on. It is no button itself, since it holds buttons: keys and readers go to those. */
export function CardBody({ spot, className, ...surface }: Props) {
  return (
    <View ref={spot} collapsable={false} className="min-w-0 flex-1">
      <LiftFoot />
      <Press {...surface} accessible={false} tabIndex={-1} drifting={useRowLift()} className={`grow ${className}`} />
    </View>
  );
}
