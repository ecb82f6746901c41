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
  /** The card's index in its rail, which decides its colours. */
  index: number;
  lifted: boolean;
  className: string;
  children: ReactNode;
};

/** A coloured card in a rail. It is raised and gleams while it is the leading one. */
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

/** The picture that fills the rest of a card, below its texts. */
export function CardPanel({ uri, children }: { uri?: string | null; children?: ReactNode }) {
  return (
    <View className="flex-1 overflow-hidden rounded-lg bg-app-surface">
      {uri ? <Picture uri={uri} /> : <PhotoPlaceholder size="xl" />}
      {children}
    </View>
  );
}
