import Check from 'lucide-react-native/icons/check';
import { useState } from 'react';
import Animated from 'react-native-reanimated';

import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { POP } from '@/design/motion/plans/entrances';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { glyph, iconStroke } from '@/design/tokens/scales';
import { ON_SOLID, SOLID } from '@/design/tokens/tones';
import { useLandedValue } from '@/features/cart/model/landings';

/** "In the cart", on a product's card. Give it the product as its `key`, since lists reuse their cards. */
export function InCartTag({ quantity }: { quantity: number }) {
  const { t } = useTranslation();
  const { onSolid } = useAppColors();
  const reduced = useReducedMotion();
  const shown = useLandedValue(quantity > 0);
  const [wasThere, setWasThere] = useState(shown); // it pops in only when the product has just been added
  if (wasThere && !shown) setWasThere(false);

  if (!shown) return null;
  return (
    <Animated.View entering={reduced || wasThere ? undefined : POP} style={UNSTRETCHED}>
      <HStack className={`min-h-badge-xs items-center gap-xs rounded-full px-sm ${SOLID.success}`}>
        <Check size={glyph.xs} strokeWidth={iconStroke.heavy} color={onSolid} />
        <Text size="tab" className={ON_SOLID}>
          {t('product:inCart')}
        </Text>
      </HStack>
    </Animated.View>
  );
}

const UNSTRETCHED = { alignSelf: 'flex-start', pointerEvents: 'none' } as const;
