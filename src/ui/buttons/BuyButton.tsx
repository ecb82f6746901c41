/*
 * Draws the main button of an order and runs its press, optionally with an icon that slides
 * across. Layout events give the width of the button and the box of the icon; from these comes the
 * reach that `useDrive` animates. `useBuySteps` ties that drive to the action and tells whether
 * the button is holding, waiting or done, which decides between icon, spinner, done label and
 * tail. A drive without a `doneLabel` is followed by a `Trail`, and one with it by a `Reveal` of
 * that label.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import { type ReactNode, useEffect, useState } from 'react';
import { type LayoutRectangle, View } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { AnimatedButton, ButtonText } from '@/design/buttons/Button';
import { usePressScale } from '@/design/buttons/usePressScale';
import { Spinner } from '@/design/feedback/Spinner';
import type { IconType } from '@/design/feedback/ToneIcon';
import { useReducedMotion } from '@/design/live/useReducedMotion';
import { EASE } from '@/design/motion/ease';
import { drivePlan, driveReach } from '@/design/motion/plans/drive';
import { SHIVER_SIDES } from '@/design/motion/plans/swings';
import { useDrive } from '@/design/motion/useDrive';
import { classes } from '@/design/theme/classes';
import { useAppColors } from '@/design/theme/useAppColors';
import { motion } from '@/design/tokens/motion';
import { BUY_DONE, BUY_FILL, FOCUS_RING } from '@/design/tokens/paints';
import { CONTROL_GLYPH, glyph, layer, spacing } from '@/design/tokens/scales';
import { Reveal, Trail } from '@/ui/buttons/DriveWake';
import { useBuySteps } from '@/ui/buttons/useBuySteps';
import { Nudge } from '@/ui/effects/Nudge';
import { RollingNumber } from '@/ui/effects/RollingNumber';

/**
 * Worked out once, when the module loads, as it depends only on design tokens.
 */
const { gap } = drivePlan(motion.duration, spacing);
const DONE_FILL = `${BUY_DONE} data-[hover=true]:bg-app-success data-[active=true]:bg-app-success`;
/**
 * Lifts the icon above siblings without a layer of their own, such as the label that it crosses.
 */
const ABOVE = { zIndex: layer.raised };

type Props = {
  label: string;
  /** A formatted price. It rolls when it changes. */
  amount?: string;
  icon?: IconType;
  trailingIcon?: IconType;
  /** With a `doneLabel`, the button waits for its promise. */
  onPress?: () => unknown;
  onPressIn?: () => void;
  onPressOut?: () => void;
  /**
   * Identifies what a press does, if that can change: the second tap of a double tap then doesn't run the new action.
   */
  actionKey?: string;
  disabled?: boolean;
  busy?: boolean;
  busyLabel?: string;
  size?: 'sm' | 'md';
  accessibilityLabel?: string;
  className?: string;
  /** A press slides the icon across the button, while the action runs. */
  drive?: boolean;
  /** For an order that isn't complete yet: a press only shakes the icon, and `onPress` shows what is missing. */
  refused?: boolean;
  tone?: keyof typeof BUY_FILL;
  doneLabel?: string;
  /** Called halfway through the time that the `doneLabel` shows. */
  onDone?: () => void;
};

/** The main button of each step to an order: add to the cart, continue, confirm. */
export function BuyButton({ icon: Icon, size = 'md', tone = 'accent', doneLabel, onPress, onDone, ...props }: Props) {
  const colors = useAppColors();
  const { scale, sink, rise } = usePressScale();
  const { shiver, shivering } = useShiver();
  const [span, setSpan] = useState(0);
  const [iconBox, setIconBox] = useState<LayoutRectangle>();
  // Undefined until both layouts have arrived; a width of 0 counts as not measured. Both are
  // measured only with `drive`, so other buttons have no reach and show neither `Trail` nor
  // `Reveal`.
  const reach = iconBox && span ? driveReach(span, iconBox.x, iconBox.width, gap) : undefined;
  // Both hooks get this same flag, so the drive and the steps agree on whether a press ends in a
  // done label.
  const fills = doneLabel !== undefined;
  const { style: driven, drive, settle, shift, phase } = useDrive(reach, fills);
  // The drive is handed over only if the prop asks for it; a plain button goes through the same
  // steps without one.
  const steps = useBuySteps({ fills, drive: props.drive ? drive : undefined, settle, onPress, onDone });
  const { done, holding } = steps;
  // Only the parent's `busy` is held back while the button is holding; `steps.waiting` counts at
  // once.
  const busy = (props.busy && !holding) || steps.waiting; // the drive is seen to its end
  // The freeze ends as soon as the button is busy, even if it is still holding, or the `busyLabel`
  // couldn't appear. Without a `busyLabel` the normal label stays.
  const label = useFrozenLabel((busy && props.busyLabel) || props.label, holding && !busy);

  // The order of the checks matters. A busy button drops the press. One that isn't refused, or is
  // still holding, hands it to the steps, so a button that becomes refused during its own action
  // doesn't shake. Otherwise the icon shakes and `onPress` runs directly, at every press, with no
  // drive and no done label.
  const press = () => {
    if (busy) return;
    if (!props.refused || holding) return steps.press();
    shiver();
    onPress?.();
  };
  const shrunk = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  const mark = { size: glyph[CONTROL_GLYPH[size === 'md' ? 'touch' : 'compact']], color: colors.onSolid };
  const wake = { shift, phase, span };

  // Holding overrides `disabled`, so a parent that disables the button as a result of the press
  // doesn't cut the drive or the done label short. While busy, the spinner replaces the icon and
  // the tail; once done, the done label and its check replace all of these.
  return (
    <AnimatedButton
      size={size === 'md' ? 'default' : 'sm'}
      actionKey={props.actionKey}
      disabled={props.disabled && !holding}
      onPress={press}
      onPressIn={() => {
        // The button's own press animation runs first, and the caller's handler is added to it
        // rather than replacing it.
        sink();
        props.onPressIn?.();
      }}
      onPressOut={() => {
        rise();
        props.onPressOut?.();
      }}
      onLayout={props.drive ? ({ nativeEvent }) => setSpan(nativeEvent.layout.width) : undefined}
      accessibilityLabel={props.accessibilityLabel}
      aria-busy={busy}
      style={shrunk}
      className={classes(
        done ? DONE_FILL : BUY_FILL[tone],
        FOCUS_RING,
        props.drive && 'overflow-hidden',
        props.className,
      )}
    >
      {busy && !done && <Spinner color={mark.color} />}
      {Icon && !busy && !done && (
        <Animated.View
          // Remounted to be measured again: browsers report a new size, but not a new position.
          key={props.drive ? `${span} ${label}` : ''}
          onLayout={props.drive ? ({ nativeEvent }) => setIconBox(nativeEvent.layout) : undefined}
          style={[ABOVE, driven]}
        >
          <Animated.View style={shivering}>
            <Icon {...mark} />
          </Animated.View>
        </Animated.View>
      )}
      <ButtonText numberOfLines={2} className="shrink text-center">
        {done ? doneLabel : label}
      </ButtonText>
      {done && (
        <Popping>
          <CircleCheck {...mark} />
        </Popping>
      )}
      {!done && !busy && <Tail amount={props.amount} icon={props.trailingIcon} mark={mark} />}
      {reach && iconBox && !fills && (
        <Trail {...wake} start={iconBox.x} behind={reach.behind} color={colors[tone === 'offer' ? 'danger' : tone]} />
      )}
      {reach && fills && holding && !busy && !done && (
        <Reveal {...wake} ahead={reach.ahead}>
          <ButtonText numberOfLines={1}>{doneLabel}</ButtonText>
          <CircleCheck {...mark} />
        </Reveal>
      )}
    </AnimatedButton>
  );
}

/** Keeps the old label during the drive, since a new one would move the icon. */
function useFrozenLabel(label: string, frozen: boolean) {
  const [shown, setShown] = useState(label);
  // Setting state during the render makes React render again with the new label before it paints,
  // and the comparison stops this from looping. While frozen, the state keeps the last label from
  // before: if "Add" becomes "Continue" during the drive, "Add" stays until the freeze ends.
  if (!frozen && shown !== label) setShown(label);
  return frozen ? shown : label;
}

/**
 * Returns a trigger and the style that follows it. The style belongs on a view inside the driven
 * one: on the same view, one `transform` would replace the other.
 */
function useShiver() {
  const reduced = useReducedMotion();
  const side = useSharedValue(0);
  const shiver = () => {
    if (reduced) return;
    // Skips the first entry, since a sequence starts from the icon's current place and needs only
    // the places to go to.
    const [, ...sides] = SHIVER_SIDES;
    // The legs share one slow duration, so more sides make the shake faster and not longer: 4 legs
    // in 400 ms would take 100 ms each.
    const leg = { duration: motion.duration.slow / sides.length, easing: EASE.inOut };
    side.set(withSequence(...sides.map((to) => withTiming(to * spacing.sm, leg))));
  };
  return { shiver, shivering: useAnimatedStyle(() => ({ transform: [{ translateX: side.get() }] })) };
}

/**
 * Mounted only once the button is done, so mounting is what starts the burst: a spring to
 * `burst.to`, then one back to 1. With reduced motion the scale stays at 1 and the check just
 * appears.
 */
function Popping({ children }: { children: ReactNode }) {
  const reduced = useReducedMotion();
  const scale = useSharedValue(1);
  useEffect(() => {
    if (!reduced) scale.set(withSequence(withSpring(motion.burst.to), withSpring(1)));
  }, [scale, reduced]);
  const popped = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return <Animated.View style={popped}>{children}</Animated.View>;
}

type TailProps = { amount?: string; icon?: IconType; mark: { size: number; color: string } };

function Tail({ amount, icon: Icon, mark }: TailProps) {
  // Without an amount, the icon stands alone, with no pill and no nudge. With one, the pill's
  // negative margin equals its vertical padding, so the amount takes up only the height of its
  // text and doesn't make the button higher.
  if (amount === undefined) return Icon && <Icon {...mark} />;
  return (
    <>
      <View className="-my-xs rounded-full bg-app-on-solid/20 px-md py-xs">
        <RollingNumber
          way="down"
          value={amount}
          render={(value) => (
            <ButtonText numberOfLines={1} className="tabular-nums">
              {value}
            </ButtonText>
          )}
        />
      </View>
      {Icon && (
        <View className="-my-xs h-badge-md w-badge-md items-center justify-center rounded-full bg-app-on-solid/20">
          <Nudge>
            <Icon {...mark} />
          </Nudge>
        </View>
      )}
    </>
  );
}
