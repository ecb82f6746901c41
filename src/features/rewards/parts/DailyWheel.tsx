/*
 * Draws the daily wheel in a dialog, from the invitation to spin through to the winnings or a
 * failure. It holds no state of its own: the phase in the wheel object decides the button's label
 * and action, what appears below the wheel and whether closing works. The wheel's size is worked
 * out from the window so that the result and the button fit beside it, and scrolling takes over
 * where they don't.
 */
import Pointer from 'lucide-react-native/icons/pointer';
import X from 'lucide-react-native/icons/x';
import { useId, useRef } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTranslation } from '@/core/format/translation';
import { ActionButton } from '@/design/buttons/ActionButton';
import { IconButton } from '@/design/buttons/IconButton';
import { Alert } from '@/design/feedback/Alert';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { POP } from '@/design/motion/plans/entrances';
import { type LoopStep, LoopView, useLoop } from '@/design/motion/useLoop';
import { BODY_SCROLL } from '@/design/rows/scrolling';
import { Text } from '@/design/Text';
import { useAppColors } from '@/design/theme/useAppColors';
import { motion } from '@/design/tokens/motion';
import { dialogWidth, glyph, iconStroke, spacing } from '@/design/tokens/scales';
import { VStack } from '@/design/VStack';
import type { DailyWheelState } from '@/features/rewards/model/useWheelOfTheDay';
import { Confetti } from '@/features/rewards/parts/Confetti';
import { Sparkling } from '@/features/rewards/parts/Sparkling';
import { Wheel, WHEEL_SIZE } from '@/features/rewards/parts/Wheel';
import { goalLine, shippingInHand } from '@/features/rewards/rules/coins';
import { DialogFrame } from '@/ui/dialogs/DialogFrame';

/** The height of everything above and below the wheel after a win. */
const AROUND = 440;
/** The smallest wheel. If even that doesn't fit, the dialog scrolls. */
const SMALLEST = 200;
/**
 * Two steps of equal length, away by spacing.md and back to 0, where the loop also starts, so it
 * repeats without a jump.
 */
const BECKON: LoopStep[] = [-spacing.md, 0].map((to) => ({ to, duration: 2 * motion.duration.slow, curve: 'inOut' }));

type Props = { wheel: DailyWheelState };

/** The dialog of the daily wheel. It can't be closed while the wheel turns. */
export function DailyWheel({ wheel }: Props) {
  const { t } = useTranslation();
  const titleId = useId();
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  // With insets of 0, a height of 740 leaves 300 for the wheel, while 600 would leave 160 and is
  // raised to SMALLEST. WHEEL_SIZE and the width are applied last, so the wheel doesn't run over
  // the sides; in a very narrow window that can take it below SMALLEST.
  const size = Math.min(WHEEL_SIZE, width - 2 * spacing.lg, Math.max(SMALLEST, height - top - bottom - AROUND));
  // The large title needs a wide window and a wheel that didn't have to shrink, which shows that
  // the height suffices too.
  const roomy = width > dialogWidth.md && size === WHEEL_SIZE;
  const { phase, result } = wheel;
  // Covers the wait for the answer as well as the turning. The close button then becomes invisible
  // and untouchable but keeps its place, so the wheel doesn't jump.
  const busy = phase === 'asking' || phase === 'spinning';
  const won = phase === 'won';
  // The frame's own ways of closing and the close button all go through here, so the block during
  // a spin holds for each of them. After a win, the main button also uses it to collect.
  const close = () => !busy && wheel.close();
  // showOutcome hangs on the change of the content's size, since only then has the result been
  // laid out. Scrolling as soon as the phase changes would stop at the old end. In the other
  // phases a change of size doesn't scroll.
  const body = useRef<ScrollView>(null);
  // In a low window the result would be out of view.
  const showOutcome = () => (won || phase === 'failed') && body.current?.scrollToEnd({ animated: false });

  // The main button closes after a win and spins in the other phases, so after a failure it serves
  // as the retry. The confetti lies outside the frame and therefore tests open itself; otherwise
  // it could fall with the dialog closed.
  return (
    <>
      <DialogFrame
        isOpen={wheel.open}
        onClose={close}
        size="sm"
        labelledBy={titleId}
        bare
        className="items-center gap-sm"
      >
        <View
          aria-hidden={busy}
          pointerEvents={busy ? 'none' : 'auto'}
          className={`self-end ${busy ? 'opacity-0' : ''}`}
        >
          <IconButton tone="floating" icon={X} label={t('close')} disabled={busy} onPress={close} />
        </View>
        <ScrollView
          ref={body}
          onContentSizeChange={showOutcome}
          className="w-full shrink grow-0"
          contentContainerClassName="items-center gap-lg pb-sm"
          {...BODY_SCROLL}
        >
          <VStack className="max-w-full items-center gap-xs">
            <View className="max-w-full rounded-full bg-app-promo-ink px-lg py-xs">
              <Sparkling nativeID={titleId} role="heading" size={roomy ? 'hero' : 'display'} className="text-app-promo">
                {t('wheel:title')}
              </Sparkling>
            </View>
            <View className="rounded-full bg-app-surface px-sm py-xs">
              <Text size="caption" className="text-center">
                {t('wheel:hint')}
              </Text>
            </View>
          </VStack>
          <Wheel wheel={wheel} size={size} />
          {won && result && <Winnings coins={result.coins} balance={wheel.balance} goal={wheel.goal} />}
          {phase === 'failed' && (
            <View className="w-full max-w-dialog-xs">
              <Alert tone="danger" text={t('wheel:failed')} />
            </View>
          )}
        </ScrollView>
        <View className="w-full max-w-dialog-xs pb-lg">
          <ActionButton
            block
            tone="promo"
            label={t(won ? 'wheel:collect' : phase === 'failed' ? 'retry' : 'wheel:spin')}
            busy={busy}
            busyLabel={t('wheel:spinning')}
            onPress={won ? close : wheel.spin}
          />
          {!busy && !won && <Beckon />}
        </View>
      </DialogFrame>
      {wheel.open && won && <Confetti />}
    </>
  );
}

/**
 * Appears only after a win, and the live region lets a screen reader announce it without moving
 * the focus. A goal of 0 drops the line about it. With the shipping in hand, the last line speaks
 * of the resting wheel instead of tomorrow's spin.
 */
function Winnings({ coins, balance, goal }: { coins: number; balance: number; goal: number }) {
  const { t } = useTranslation();
  return (
    <Animated.View entering={useReducedMotion() ? undefined : POP} style={{ maxWidth: '100%' }}>
      <VStack aria-live="polite" className="items-center gap-xs rounded-xl bg-app-surface px-xl py-md shadow-lg">
        <Sparkling className="text-app-danger">{t('wheel:won', { count: coins })}</Sparkling>
        <Text size="item" className="text-center">
          {t('wheel:balance', { count: balance })}
        </Text>
        {goal > 0 && (
          <Text size="captionStrong" className="text-center text-app-primary">
            {goalLine(t, balance, goal)}
          </Text>
        )}
        <Text size="caption" className="text-center text-app-text-muted">
          {t(shippingInHand(balance, goal) ? 'wheel:resting' : 'wheel:tomorrow')}
        </Text>
      </VStack>
    </Animated.View>
  );
}

/** An animated hand that points at the button. */
function Beckon() {
  const { text, surface } = useAppColors();
  // One value moves the hand along both axes, so it goes diagonally up to the left and back. The
  // rotation comes last in the transform, so the tilt doesn't turn that path.
  const reach = useLoop(0, BECKON);
  // The hand overlaps the button, so it lets touches through to it.
  return (
    <View pointerEvents="none" className="absolute right-lg bottom-0">
      <LoopView style={{ transform: [{ translateX: reach }, { translateY: reach }, { rotate: '-40deg' }] }}>
        <Pointer size={glyph.hero} color={text} fill={surface} strokeWidth={iconStroke.bold} />
      </LoopView>
    </View>
  );
}
