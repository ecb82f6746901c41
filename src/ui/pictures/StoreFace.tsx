import { View } from 'react-native';

import { BADGE_SQUARE } from '@/design/tokens/boxes';
import { badgeSize, type BadgeSize } from '@/design/tokens/scales';
import { Mascot } from '@/mascot/Mascot';
import { Picture } from '@/ui/pictures/Picture';

/** A store's logo, or the mascot of its slug. */
export function StoreFace({ face, seed, size }: { face: string | null; seed: string; size: BadgeSize }) {
  if (!face) return <Mascot seed={seed} size={badgeSize[size]} />;
  return (
    <View
      className={`shrink-0 overflow-hidden rounded-full border border-app-border bg-app-surface ${BADGE_SQUARE[size]}`}
    >
      <Picture uri={face} />
    </View>
  );
}
