/** FlashList's own cell is enough here: a phone's screen reader goes by the position of the rows. */
export const LogCell = undefined;
