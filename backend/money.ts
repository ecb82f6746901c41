/** Amounts are counted in cents and travel as "12.50". */
export const amount = (cents: number) => (cents / 100).toFixed(2);

export const cents = (amount: string | number) => Math.round(Number(amount) * 100);

/** So many per cent of it; half a cent is rounded to the even one. */
export function percentOf(total: number, percent: number) {
  const exact = total * Math.round(percent * 100);
  const whole = Math.floor(exact / 10_000);
  const rest = exact - whole * 10_000;
  return rest > 5_000 || (rest === 5_000 && whole % 2 === 1) ? whole + 1 : whole;
}
