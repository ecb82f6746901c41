/*
 * Shows a dialog for one gain of stamps, with a stamp that slams down, a tally of the card and,
 * once the card is complete, confetti over everything. The cheer object decides all the texts, and
 * its key restarts the animations when another gain arrives while the dialog is open. The slam
 * runs on four shared values that start together in one effect and are kept in step by delays
 * alone. With reduced motion, the finished mark is there from the start and the stamp itself is
 * left out.
 */
import Check from 'lucide-react-native/icons/check';
import Sparkles from 'lucide-react-native/icons/sparkles';
import Stamp from 'lucide-react-native/icons/stamp';
import { useEffect, useId } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { useTranslation } from '@/core/format/translation';
import { usePath } from '@/core/router';
import { ActionButton } from '@/design/buttons/ActionButton';
import { HStack } from '@/design/HStack';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { BODY_SCROLL } from '@/design/rows/scrolling';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { motion } from '@/design/tokens/motion';
import { figure, glyph, iconStroke } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import { Confetti } from '@/features/rewards/parts/Confetti';
import { Sparkling } from '@/features/rewards/parts/Sparkling';
import { StampSpot } from '@/features/rewards/parts/StampSpot';
import { STAMP_PRESS, type StampGain, STAMPS_DRAWN } from '@/features/rewards/rules/stamps';
import { REWARDS_PATH } from '@/shell/navigation/paths';
import { useGuardedRouter } from '@/shell/navigation/useGuardedRouter';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';

const { duration, spring } = motion;
const CENTRED = { alignItems: 'center', justifyContent: 'center' } as const;

/** Celebrates new stamps on one card, and says what is missing for its prize. */
export function CheerDialog({ cheer, onDismiss }: { cheer: StampGain; onDismiss: () => void }) {
  const { t } = useTranslation();
  const { push } = useGuardedRouter();
  const path = usePath();
  const titleId = useId();
  // key goes to StampSlam and Confetti as their React key. A new value remounts them, which resets
  // their shared values and plays the animation again; as a mere prop it would leave them standing
  // at their end.
  const { completed, gained, key } = cheer;

  // Both buttons dismiss the cheer, this one before it navigates, so the dialog isn't left open
  // over the next page. On the rewards page itself there is nothing to push, and a second copy of
  // the page would only lengthen the way back.
  const see = () => {
    onDismiss();
    if (path !== REWARDS_PATH) push(REWARDS_PATH);
  };

  return (
    <>
      <DialogFrame isOpen onClose={onDismiss} size="sm" labelledBy={titleId}>
        <ScrollView
          className="shrink grow-0"
          contentContainerClassName="items-center gap-lg px-lg pt-xl"
          {...BODY_SCROLL}
        >
          <Sparkling nativeID={titleId} role="heading">
            {completed ? t('challenges:cheer.completedTitle') : t('challenges:cheer.title', { count: gained })}
          </Sparkling>
          <StampSlam key={key} completed={completed} />
          <Tally cheer={cheer} />
        </ScrollView>
        <VStack className="gap-sm p-lg">
          <ActionButton block tone="promo" label={t('challenges:cheer.ok')} onPress={onDismiss} />
          <ActionButton block tone="secondary" label={t('challenges:cheer.see')} onPress={see} />
        </VStack>
      </DialogFrame>
      {completed && <Confetti key={key} />}
    </>
  );
}

/**
 * With a goal of 10 and 4 stamped, the spots 0 to 3 are filled, spot 3 has the ring as the latest
 * one, and the text says that 6 are left. The row is hidden from screen readers because the count
 * below says the same. If the card is neither completed nor winnable, only the count appears,
 * without a promise of the prize.
 */
function Tally({ cheer: { goal, stamped, prize, completed, winnable } }: { cheer: StampGain }) {
  const { t } = useTranslation();
  return (
    <VStack className="max-w-full items-center gap-sm">
      {goal <= STAMPS_DRAWN && (
        <HStack aria-hidden className="flex-wrap justify-center gap-xs">
          {Array.from({ length: goal }, (_, at) => (
            <View key={at} className="w-figure-sm">
              <StampSpot stamped={at < stamped} ringed={at === stamped - 1} mark={glyph.sm} />
            </View>
          ))}
        </HStack>
      )}
      <Text size="heading" className="text-center">
        {t('challenges:cheer.count', { count: stamped, goal })}
      </Text>
      {completed && <Text className="text-center">{t('challenges:won', { prize })}</Text>}
      {!completed && winnable && (
        <>
          <Text className="text-center">{t('challenges:cheer.left', { count: goal - stamped })}</Text>
          <Text size="caption" className="text-center text-app-text-muted">
            {t('challenges:cheer.rule', { goal, prize })}
          </Text>
        </>
      )}
    </VStack>
  );
}

/** The animation of a stamp that comes down, leaves its mark and is lifted away. */
function StampSlam({ completed }: { completed: boolean }) {
  const { text, surface, promoInk } = useAppColors();
  const reduced = useReducedMotion();
  const fallen = useSharedValue(0);
  const lifted = useSharedValue(0);
  const squash = useSharedValue(1);
  // Starts at its end value with reduced motion, because the effect then returns before it
  // animates anything and the mark would stay invisible.
  const marked = useSharedValue(reduced ? 1 : 0);
  const Mark = completed ? Sparkles : Check;

  // All delays count from the same moment. If slow were 300 ms, the stamp would wait until 300 and
  // land at 600, which is the impact; squash and mark both begin there, and the lift follows one
  // base duration later. A change to the delay or length of the fall must also change impact, or
  // the mark appears before the stamp touches.
  useEffect(() => {
    if (reduced) return;
    const impact = 2 * duration.slow;
    fallen.set(withDelay(duration.slow, withTiming(1, { duration: duration.slow, easing: EASE.enter })));
    // Flattens quickly on impact, then springs back to the full height of 1.
    squash.set(
      withDelay(impact, withSequence(withTiming(STAMP_PRESS.squash, { duration: duration.fast }), withSpring(1))),
    );
    marked.set(withDelay(impact, withSpring(1, spring.bouncy)));
    lifted.set(withDelay(impact + duration.base, withTiming(1, { duration: duration.slow, easing: EASE.leave })));
  }, [reduced, fallen, squash, marked, lifted]);

  // The bouncy spring can overshoot 1, hence the cap on the opacity. The scale shrinks from
  // STAMP_PRESS.from to 1: if from were 2, marked 0.5 would give 1.5, and an overshoot to 1.1
  // would give 0.9, which is the bounce one sees.
  const mark = useAnimatedStyle(() => ({
    opacity: Math.min(1, marked.get()),
    transform: [{ scale: STAMP_PRESS.from - (STAMP_PRESS.from - 1) * marked.get() }],
  }));
  // At fallen 0 the stamp hangs one figure.xxl above the mark, at fallen 1 it sits on it. Lifting
  // then moves it up by figure.lg while it fades out.
  const tool = useAnimatedStyle(() => ({
    opacity: 1 - lifted.get(),
    transform: [{ translateY: (fallen.get() - 1) * figure.xxl - lifted.get() * figure.lg }, { scaleY: squash.get() }],
  }));

  // The mark gives the box its size and the stamp is laid over it, so the stamp's movement doesn't
  // shift the dialog's content. Even before it is visible, the mark takes up its place.
  return (
    <View pointerEvents="none">
      <Animated.View style={mark}>
        <View className="h-figure-xxl w-figure-xxl items-center justify-center rounded-full border-stripe border-app-warning bg-app-promo shadow-lg">
          <Mark size={glyph.hero} color={promoInk} strokeWidth={iconStroke.bold} />
        </View>
      </Animated.View>
      {!reduced && (
        <Animated.View style={[StyleSheet.absoluteFill, CENTRED, tool]}>
          <Stamp size={figure.xl} color={text} fill={surface} />
        </Animated.View>
      )}
    </View>
  );
}
