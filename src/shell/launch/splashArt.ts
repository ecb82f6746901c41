/** Where the lockup lies, the brand's mark beside its name, in the units that it is drawn in. */
export const LOCKUP_BOX = { x: 8, y: 8, width: 300, height: 48 };
const NAME_AREA = { x: 82, y: 8, width: 227, height: 48 };
/** The name in motion, frame by frame, in rows on one sheet. */
export const WORDMARK_FRAMES = { area: NAME_AREA, count: 72, columns: 9 };

/** As both splash screens show the lockup, in layout units. */
export const SPLASH_LOCKUP_WIDTH = 188;
export const SPLASH_LOCKUP_RATIO = LOCKUP_BOX.height / LOCKUP_BOX.width;
