import type { Durations } from '@/design/tokens/motion';
import type { spacing } from '@/design/tokens/scales';

/** Degrees by which a thing leans while it lifts off or rocks, and while it drives away. */
export const LEAN = { back: -8, forward: 6 };

/** Legs of an icon's drive out of its button and back in, as multiples of the fast duration. */
export const DRIVE_LEGS = { rock: 1, away: 2, home: 2, settle: 1, fill: 5, grace: 2 };

/** How far an icon drives until its place in the button is measured. */
const UNMEASURED = 28;

export function drivePlan({ fast, base, slow }: Durations, { xs }: typeof spacing) {
  const { rock, away, home, settle, fill, grace } = DRIVE_LEGS;
  return {
    leg: fast,
    round: fast * (rock + away + home + settle),
    fill: fast * fill,
    grace: fast * grace,
    back: xs,
    gap: xs,
    off: UNMEASURED,
    done: slow + base,
  };
}

/** How far an icon goes to leave its button on the right, and to come in again from the left. */
export function driveReach(width: number, iconX: number, iconWidth: number, gap: number) {
  return { ahead: width - iconX + gap, behind: iconX + iconWidth + gap };
}
