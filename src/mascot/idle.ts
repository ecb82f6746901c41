import type { FaceOptions } from '@/mascot/face';
import type { Side } from '@/mascot/layout';
import { hundredths } from '@/mascot/outlines';
import { traitReader } from '@/mascot/traits';

/** The timing of one face: times in milliseconds, eye movements in hundredths of the face's size. */
export type IdleParams = ReturnType<typeof idleSeeds>;

export function idleSeeds(seed: string, options: FaceOptions = {}) {
  const traits = traitReader(seed, options);
  const time = (key: string, least: number, most: number) => Math.round(traits.num(`motion.${key}`, least, most));
  const reach = (key: string, least: number, most: number) =>
    hundredths(traits.num(`motion.${key}`, least, most)) * (traits.bool(`motion.${key}Flip`) ? -1 : 1);

  const blink = time('blink', 3500, 6500);
  const saccade = time('saccade', 4200, 7600);
  return {
    phase: time('phase', 0, 2800),
    bob: time('bob', 0, 3400),
    blink,
    blinkPhase: time('blinkPhase', 0, blink),
    saccade,
    saccadePhase: time('saccadePhase', 0, saccade),
    lookX: reach('lookX', 1, 2.2),
    lookY: reach('lookY', 0.8, 1.7),
  };
}

type Move = Partial<Record<'translateX' | 'translateY' | 'rotate', string> & Record<'scaleX' | 'scaleY', number>>;

/** An endless animation. The animated layers are as large as the drawing, so 1% is one of its units. */
export type Motion = {
  animationName: Record<string, { transform: Move[]; animationTimingFunction?: Curve }>;
  animationDuration: number;
  /** Negative: the animation starts at this point of its cycle. */
  animationDelay?: number;
  animationTimingFunction: Curve;
  animationDirection?: 'alternate';
  animationIterationCount: 'infinite';
};

type Curve = 'linear' | 'ease-in' | 'ease-out' | 'ease-in-out';

const forever = { animationTimingFunction: 'linear', animationIterationCount: 'infinite' } as const;

const toAndFro = (duration: number, from: Move[], to: Move[]): Motion => ({
  animationName: { '0%': { transform: from }, '100%': { transform: to } },
  animationDuration: duration,
  animationTimingFunction: 'ease-in-out',
  animationDirection: 'alternate',
  animationIterationCount: 'infinite',
});

const BREATHE = toAndFro(2800, [{ scaleX: 1 }, { scaleY: 1 }], [{ scaleX: 1.022 }, { scaleY: 0.982 }]);
const BOB = toAndFro(3400, [{ translateY: '0%' }], [{ translateY: '-1.1%' }]);

const BLINK: Motion['animationName'] = {
  '0%': { transform: [{ scaleY: 1 }] },
  '97.2%': { transform: [{ scaleY: 1 }], animationTimingFunction: 'ease-in' },
  '98.6%': { transform: [{ scaleY: 0.08 }], animationTimingFunction: 'ease-out' },
  '100%': { transform: [{ scaleY: 1 }] },
};

/** Where the eyes look, as shares of how far this face looks around. */
const GAZES = {
  '0%, 15%': [0, 0],
  '16.5%, 31%': [-0.8, -0.9],
  '32.5%, 47%': [1, 0.1],
  '48.5%, 63%': [-0.15, 0.85],
  '64.5%, 79%': [0.75, -0.8],
  '80.5%, 98.5%': [-1, -0.15],
  '100%': [0, 0],
} as const;

export const breathing = ({ phase }: IdleParams): Motion => ({ ...BREATHE, animationDelay: -phase });

export const bobbing = ({ bob }: IdleParams): Motion => ({ ...BOB, animationDelay: -bob });

export const blinking = ({ blink, blinkPhase }: IdleParams): Motion => ({
  ...forever,
  animationName: BLINK,
  animationDuration: blink,
  animationDelay: -blinkPhase,
});

/** The eyes dart about; they narrow when they look aside, flatten when they look up or down, and lean in between. */
export function gazing({ saccade, saccadePhase, lookX, lookY }: IdleParams, side: Side): Motion {
  const frames = Object.entries(GAZES).map(([when, [shareX, shareY]]) => {
    const [x, y] = [shareX * lookX, shareY * lookY];
    const transform = [
      { translateX: `${x}%` },
      { translateY: `${y}%` },
      { rotate: `${0.9 * x * y * side}deg` },
      { scaleX: 1 - 0.022 * Math.abs(x) - 0.01 * x * side },
      { scaleY: 1 - 0.03 * Math.abs(y) },
    ];
    return [when, { transform }];
  });
  return {
    ...forever,
    animationName: Object.fromEntries(frames),
    animationDuration: saccade,
    animationDelay: -saccadePhase,
  };
}

// These move a view by percentages of its own size. So the distance can change without new keyframes, which would
// restart it.

export const TREMBLE: Motion = {
  ...forever,
  animationName: {
    '0%, 100%': { transform: [{ translateX: '62%' }, { translateY: '-34%' }] },
    '25%': { transform: [{ translateX: '-70%' }, { translateY: '22%' }] },
    '50%': { transform: [{ translateX: '38%' }, { translateY: '66%' }] },
    '75%': { transform: [{ translateX: '-44%' }, { translateY: '-60%' }] },
  },
  animationDuration: 112,
};

export const RISE = toAndFro(450, [{ translateY: '0%' }], [{ translateY: '-100%' }]);
export const SINK = toAndFro(450, [{ translateY: '0%' }], [{ translateY: '100%' }]);
