/** A browser has no tasks: it watches the position from the courier's pages. */
export const definePositionTask = () => undefined;
