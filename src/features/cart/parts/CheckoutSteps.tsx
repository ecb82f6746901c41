import Check from 'lucide-react-native/icons/check';
import { View } from 'react-native';

import { useTranslation } from '@/core/format/translation';
import { HStack } from '@/design/HStack';
import { Hop } from '@/design/motion/Hop';
import { Text } from '@/design/Text';
import { hasLargeLetters } from '@/design/theme/largeLetters';
import { useAppColors } from '@/design/theme/useAppColors';
import { BADGE_SQUARE } from '@/design/tokens/boxes';
import { glyph, iconStroke } from '@/design/tokens/scales';
import { ON_SOLID } from '@/design/tokens/tones';
import { type CheckoutStep, checkoutSteps } from '@/features/cart/rules/cartCaptions';

/** The steps to an order. With `hop`, the current one hops. */
export function CheckoutSteps({ at, hop = false }: { at: CheckoutStep; hop?: boolean }) {
  const { t } = useTranslation();
  const steps = checkoutSteps(t, at);
  const large = hasLargeLetters();
  return (
    <HStack className={`gap-sm pt-xs ${large ? 'flex-wrap' : ''}`}>
      {steps.map(({ key, label, number, state }, index) => {
        const circle = <Circle state={state} number={number} />;
        const leadsOn = !large && index < steps.length - 1;
        return (
          <HStack key={key} className={`items-center gap-sm ${leadsOn ? 'min-w-0 flex-1' : ''}`}>
            {hop && state === 'current' ? <Hop>{circle}</Hop> : circle}
            <Text size="label" numberOfLines={1} className={`shrink ${state === 'next' ? 'text-app-text-muted' : ''}`}>
              {label}
            </Text>
            {leadsOn && (
              <View
                className={`h-stroke-line flex-1 rounded-full ${state === 'done' ? 'bg-app-primary' : 'bg-app-border'}`}
              />
            )}
          </HStack>
        );
      })}
    </HStack>
  );
}

function Circle({ state, number }: { state: 'done' | 'current' | 'next'; number: string }) {
  const { onSolid } = useAppColors();
  const fill = state === 'next' ? 'border border-app-border bg-app-surface' : 'bg-app-primary';
  return (
    <View className={`items-center justify-center rounded-full ${BADGE_SQUARE.sm} ${fill}`}>
      {state === 'done' ? (
        <Check size={glyph.sm} color={onSolid} strokeWidth={iconStroke.heavy} />
      ) : (
        <Text size="captionStrong" className={state === 'next' ? 'text-app-text-muted' : ON_SOLID}>
          {number}
        </Text>
      )}
    </View>
  );
}
