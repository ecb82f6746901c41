import { Children, cloneElement, isValidElement, type ReactNode, useRef } from 'react';
import { View } from 'react-native';

import { MovingRows, useMovingRows, usePush } from '@/design/buttons/moving';
import { classes } from '@/design/theme/classes';
import { GROUP } from '@/design/tokens/boxes';
import { EDGE, type Tone } from '@/design/tokens/tones';

/** Rows in one card; it sets `last` on the last of them. */
export function RowGroup({ tone, children }: { tone?: Tone; children: ReactNode }) {
  const rows = Children.toArray(children).filter((child) => isValidElement<{ last?: boolean }>(child));
  const moving = useMovingRows(rows.map(({ key }) => key ?? ''));
  const card = useRef<View>(null);
  usePush(card, rows.length);
  return (
    <View ref={card} className={classes(GROUP, tone && EDGE[tone])}>
      <MovingRows value={moving}>{rows.map((row, i) => cloneElement(row, { last: i === rows.length - 1 }))}</MovingRows>
    </View>
  );
}
