import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useWashes } from '@/design/theme/useWashes';
import { useLift } from '@/features/cards/model/useLift';
import { Gleam } from '@/ui/effects/Gleam';
import { Wash } from '@/ui/effects/Wash';
import { PhotoPlaceholder } from '@/ui/pictures/PhotoPlaceholder';
import { Picture } from '@/ui/pictures/Picture';

type Props = {
  /** In its rail, which picks its wash. */
  index: number;
  lifted: boolean;
  className: string;
  children: ReactNode;
};

/** The washed card of a rail, which rises and gleams while it leads. */
export function LeadCard({ index, lifted, className, children }: Props) {
  const washes = useWashes();
  return (
    <Animated.View style={useLift(lifted)}>
      <Wash pair={washes(index)} className={`rounded-xl shadow-sm ${className}`}>
        {lifted && <Gleam />}
        {children}
      </Wash>
    </Animated.View>
  );
}

/** Fills what a card's texts leave of it. */
export function CardPanel({ uri, children }: { uri?: string | null; children?: ReactNode }) {
  return (
    <View className="flex-1 overflow-hidden rounded-lg bg-app-surface">
      {uri ? <Picture uri={uri} /> : <PhotoPlaceholder size="xl" />}
      {children}
    </View>
  );
}
