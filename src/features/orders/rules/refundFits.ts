/** Whether a typed amount may be paid back; what can't be read as a number never may. */
export const refundFits = (text: string, refundable: string) => Number(text) > 0 && Number(text) <= Number(refundable);
