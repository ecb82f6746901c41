/** The country's formats, whatever the phone's language. */
const LOCALE = 'es-EC';

const numberFormats = new Map<string, Intl.NumberFormat>();
const dateFormats = new Map<string, Intl.DateTimeFormat>();
let collator: Intl.Collator | undefined;

/** Cached, since creating a format costs far more than using it. */
export const numberFormat = (options: Intl.NumberFormatOptions) =>
  kept(numberFormats, options, () => new Intl.NumberFormat(LOCALE, options));

/** Falls back to the device's time zone if `timeZone` is unknown. */
export const dateFormat = (options: Intl.DateTimeFormatOptions) =>
  kept(dateFormats, options, () => {
    try {
      return new Intl.DateTimeFormat(LOCALE, options);
    } catch {
      return new Intl.DateTimeFormat(LOCALE, { ...options, timeZone: undefined });
    }
  });

/** For sorting names; ignores case and accents. */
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
