import type { ReactNode } from 'react';
import { View } from 'react-native';

import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import type { WashPair } from '@/design/tokens/brand';
import { WASH_SHINE, washFill, washGlow } from '@/design/tokens/washes';
import { gradient } from '@/ui/model/gradient';

type Props = { pair: WashPair; className?: string; children?: ReactNode };

/**
 * A background gradient of two colours with a soft light. Without children it fills its parent, which has to clip it.
 */
export function Wash({ pair, className, children }: Props) {
  const { textInverse } = useAppColors();
  const ground = (
    <View className="pointer-events-none absolute inset-0" style={gradient(washFill(pair))}>
      <View className="absolute inset-0" style={{ opacity: WASH_SHINE, ...gradient(washGlow(textInverse)) }} />
    </View>
  );
  if (!children) return ground;
  return (
    <View className={classes('overflow-hidden', className)}>
      {ground}
      {children}
    </View>
  );
}
