/** A phone reads rows out by where they stand, so the list's own cell will do. */
export const LogCell = undefined;
