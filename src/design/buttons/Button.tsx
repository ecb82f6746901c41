/*
 * Gives buttons with a text their shape, size and variant. `Button` passes its look and its
 * pressed or hovered state down through a context, from which `ButtonText` takes matching classes.
 * So the two needn't be given the same props twice.
 */
import { createContext, type ReactNode, use } from 'react';
import Animated from 'react-native-reanimated';

import { Pressable, type PressableProps } from '@/design/buttons/Pressable';
import { Text, type TextProps } from '@/design/Text';
import { classes } from '@/design/theme/classes';
import { PRIMARY_FILL } from '@/design/tokens/paints';
import { control, reach } from '@/design/tokens/scales';

const VARIANT = {
  default: `${PRIMARY_FILL} shadow-md`,
  outline:
    'border-[1.5px] border-app-border bg-transparent data-[hover=true]:bg-app-primary-soft data-[active=true]:bg-app-primary-soft dark:border-app-border/90 dark:bg-app-border/4.5 dark:data-[hover=true]:bg-app-border/7.5 dark:data-[active=true]:bg-app-border/7.5',
};

/**
 * `height` repeats the minimum height of `box` as a number, because the touch area is computed
 * from it. Change both together.
 */
const SIZE = {
  default: { box: 'min-h-control-touch px-xl py-md', text: 'text-base font-label', height: control.touch },
  sm: { box: 'min-h-control-compact px-lg py-xs', text: 'text-sm font-label', height: control.compact },
};

/**
 * The text isn't pressed itself, so its `data-active` has to come from the button through the
 * context.
 */
const INK = {
  default: 'text-app-on-solid',
  outline: 'text-app-text data-[active=true]:text-app-primary',
};

type Look = { variant: keyof typeof VARIANT; size: keyof typeof SIZE };

/**
 * These defaults apply to a `ButtonText` without a `Button` around it.
 */
const ButtonContext = createContext<Look & { lit: boolean }>({ variant: 'default', size: 'default', lit: false });

type Props = Omit<PressableProps, 'children'> & Partial<Look> & { children?: ReactNode };

/** The rounded shape of every button with a text. `ActionButton` adds the colours. */
function Button({ variant = 'default', size = 'default', className, children, ...rest }: Props) {
  // `rest` comes after the role and the hit slop, so a caller can replace both. `className` is
  // joined last, after the variant and the size.
  return (
    <Pressable
      accessibilityRole="button"
      hitSlop={reach(SIZE[size].height)}
      {...rest}
      className={classes(
        'flex-row items-center justify-center gap-sm rounded-full',
        VARIANT[variant],
        SIZE[size].box,
        className,
      )}
    >
      {({ pressed, hovered }) => (
        <ButtonContext value={{ variant, size, lit: pressed || hovered }}>{children}</ButtonContext>
      )}
    </Pressable>
  );
}

/**
 * Accepts animated styles. `style` reaches `Pressable` through `rest`, so `Button` must keep
 * passing that on.
 */
export const AnimatedButton = Animated.createAnimatedComponent(Button);

/** Gets its style from the `Button` around it. */
export function ButtonText({ className, ...rest }: Omit<TextProps, 'size'>) {
  const { variant, size, lit } = use(ButtonContext);
  // Hover counts as active too, so an outline button's text changes colour on either.
  const states = { 'data-active': lit };
  return <Text {...rest} {...states} className={classes(SIZE[size].text, INK[variant], className)} />;
}
