import type { ReactNode } from 'react';
import { View } from 'react-native';

import { type IconType, ToneIcon } from '@/design/feedback/ToneIcon';
import { Hop } from '@/design/motion/Hop';
import { Text } from '@/design/Text';
import { usePromoWash } from '@/design/theme/useWashes';
import { VStack } from '@/design/VStack';
import { Wash } from '@/ui/effects/Wash';

const DISC = 'absolute h-figure-xxl w-figure-xxl rounded-full bg-app-text-inverse';

type Props = { icon: IconType; eyebrow?: string; headline: string; children: ReactNode };

/** The headline of a promotion. */
export function PromoHero({ icon, eyebrow, headline, children }: Props) {
  return (
    <Wash pair={usePromoWash()} className="rounded-xl shadow-sm">
      <View className={`${DISC} -top-xxl -left-xxl opacity-20`} />
      <View className={`${DISC} -right-xxl -bottom-xxl opacity-15`} />
      <VStack className="items-center gap-sm px-lg py-xl">
        <Hop>
          <ToneIcon icon={icon} tone="promoInk" size="hero" />
        </Hop>
        {eyebrow && (
          <Text size="label" className="text-center text-app-promo-ink">
            {eyebrow}
          </Text>
        )}
        <Text size="display" className="text-center text-app-promo-ink">
          {headline}
        </Text>
        {children}
      </VStack>
    </Wash>
  );
}
