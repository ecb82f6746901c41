/** A browser has no background tasks: the courier's pages watch the position. */
export const definePositionTask = () => undefined;
