/** The box of the lockup, which is the brand's mark beside its name, in the units of its drawing. */
export const LOCKUP_BOX = { x: 8, y: 8, width: 300, height: 48 };
const NAME_AREA = { x: 82, y: 8, width: 227, height: 48 };
/** The animated name: a sheet with one picture for each frame, in rows. */
export const WORDMARK_FRAMES = { area: NAME_AREA, count: 72, columns: 9 };

/** The lockup's size on both splash screens, in layout units. */
export const SPLASH_LOCKUP_WIDTH = 188;
export const SPLASH_LOCKUP_RATIO = LOCKUP_BOX.height / LOCKUP_BOX.width;
