import type { ReactNode } from 'react';
import { View } from 'react-native';

import { InSight } from '@/design/live/useLive';

type Props = { near: boolean; seen: boolean; width: number; children: ReactNode };

/** A card's place in a rail. The card is drawn when it is `near`, and animated while it is `seen`. */
export function RailSlot({ near, seen, width, children }: Props) {
  return <View style={{ width }}>{near && <InSight seen={seen}>{children}</InSight>}</View>;
}
