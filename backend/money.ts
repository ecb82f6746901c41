/** Formats cents as in the contract: "12.50". */
export const amount = (cents: number) => (cents / 100).toFixed(2);

export const cents = (amount: string | number) => Math.round(Number(amount) * 100);

/** Half a cent is rounded to the even cent. */
export function percentOf(total: number, rate: number) {
  const exact = total * Math.round(rate * 100);
  const whole = Math.floor(exact / 10_000);
  const rest = exact - whole * 10_000;
  return rest > 5_000 || (rest === 5_000 && whole % 2 === 1) ? whole + 1 : whole;
}

/** A share in per cent, as in the contract. */
export const percent = (part: number, whole: number) => ((100 * part) / whole).toFixed(2);

export const sum = <Thing>(things: Thing[], figureOf: (thing: Thing) => number) =>
  things.reduce((total, thing) => total + figureOf(thing), 0);

/** Adds up the quantities of lines with the same key. */
export function tally<Line extends { quantity: number }>(lines: Line[], keyOf: (line: Line) => string) {
  const units = new Map<string, number>();
  for (const line of lines) units.set(keyOf(line), (units.get(keyOf(line)) ?? 0) + line.quantity);
  return units;
}
