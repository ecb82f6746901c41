import type { ReactNode } from 'react';
import { View } from 'react-native';

import { InSight } from '@/design/live/useLive';

type Props = { near: boolean; seen: boolean; width: number; children: ReactNode };

/** Keeps a card's place in a rail; the card is drawn once it is near, and moves only while it is seen. */
export function RailSlot({ near, seen, width, children }: Props) {
  return <View style={{ width }}>{near && <InSight seen={seen}>{children}</InSight>}</View>;
}
