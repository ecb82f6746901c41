/**
 * Prints one aligned line for each measurement, with figures rounded to three significant digits.
 */
const figures = new Intl.NumberFormat('en', { maximumSignificantDigits: 3, useGrouping: false });

export function report(what: string, figure: number, limit: number, unit: string, remark = '') {
  const [found, allowed] = [figure, limit].map((one) => `${figures.format(one)} ${unit}`.padStart(11));
  // The unrounded figure decides: 50.04 against 50 prints as 50 but is `MISSED`.
  const verdict = figure <= limit ? 'ok' : 'MISSED';
  console.log(`${what.padEnd(60)}${found}   limit${allowed}  ${verdict.padEnd(6)}  ${remark}`.trimEnd());
}
