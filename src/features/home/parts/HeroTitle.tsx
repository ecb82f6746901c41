/*
 * Sets the slogan as a fixed lead and a changing accent, side by side or wrapped on a narrow
 * screen. The row measures its own width, and both parts take their text size from it.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { heroLineSize } from '@/design/brand/heroAccents';
import { useHeroAccent } from '@/design/brand/useHeroAccent';
import { useScreenReaderTitle } from '@/design/buttons/screenReaderFocus';
import { HStack } from '@/design/HStack';
import { Text } from '@/design/Text';
import { motion } from '@/design/tokens/motion';
import { typeScale } from '@/design/tokens/type';
import { Rise } from '@/ui/effects/Rise';

/** The shop's slogan, whose last words change now and then. */
export function HeroTitle() {
  const { t } = useTranslation();
  const accent = t(useHeroAccent(motion.dwell.accent));
  const [width, setWidth] = useState(0);
  // Before the first layout the width is 0, and the plain title size is used. The accent shown now
  // isn't passed in, so the size doesn't depend on which words have their turn.
  const size = width > 0 ? heroLineSize(t, width, typeScale.heading, typeScale.display) : undefined;
  return (
    <HStack
      {...useScreenReaderTitle<View>()}
      role="heading"
      className="w-full flex-wrap items-baseline gap-x-xs"
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Text size="title" numberOfLines={1} className="shrink-0 text-app-text-inverse" style={size}>
        {t('home:heroLead')}
      </Text>
      <View className="max-w-full shrink">
        <Rise of={accent}>
          <Text size="title" numberOfLines={1} className="text-app-promo" style={size}>
            {accent}
          </Text>
        </Rise>
      </View>
    </HStack>
  );
}
