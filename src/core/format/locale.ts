/** Numbers, money and dates read as the country writes them, whatever the phone is set to. */
const LOCALE = 'es-EC';

const numberFormats = new Map<string, Intl.NumberFormat>();
const dateFormats = new Map<string, Intl.DateTimeFormat>();
let collator: Intl.Collator | undefined;

/** Formats are kept: making one costs far more than using it, and lists are full of prices. */
export const numberFormat = (options: Intl.NumberFormatOptions) =>
  kept(numberFormats, options, () => new Intl.NumberFormat(LOCALE, options));

/** An unknown time zone counts as the device's. */
export const dateFormat = (options: Intl.DateTimeFormatOptions) =>
  kept(dateFormats, options, () => {
    try {
      return new Intl.DateTimeFormat(LOCALE, options);
    } catch {
      return new Intl.DateTimeFormat(LOCALE, { ...options, timeZone: undefined });
    }
  });

/** The order of names, blind to case and accents. */
export function compareText(a: string, b: string) {
  collator ??= new Intl.Collator(LOCALE, { sensitivity: 'base' });
  return collator.compare(a, b);
}

function kept<T>(formats: Map<string, T>, options: object, make: () => T) {
  const key = JSON.stringify(options);
  const format = formats.get(key) ?? make();
  formats.set(key, format);
  return format;
}
