import { getExampleNumber, parsePhoneNumberFromString, type CountryCode } from 'libphonenumber-js/max';
import examples from 'libphonenumber-js/mobile/examples';

/** As the backend keeps it, or null when no such number is given out; a "+" counts for more than the country. */
export function toE164(typed: string, country?: string) {
  const digits = digitsOf(typed);
  const phone = typed.trim().startsWith('+')
    ? parsePhoneNumberFromString(`+${digits}`)
    : parsePhoneNumberFromString(digits, regionOf(country));
  return phone?.isValid() ? phone.number : null;
}

/** A stored number, with or without its "+". */
export function formatPhoneInternational(stored: string | null | undefined) {
  if (!stored) return '';
  const number = stored.startsWith('+') ? stored : `+${stored}`;
  return parsePhoneNumberFromString(number)?.formatInternational() ?? number;
}

/** A stored number as a phone dials it from anywhere; the bare digits of one that nobody has. */
export const dialable = (stored: string) => toE164(`+${digitsOf(stored)}`) ?? digitsOf(stored);

/** What a mobile number of the country looks like at home. */
export function getPhoneExample(country: string) {
  const region = regionOf(country);
  return (region && getExampleNumber(region, examples)?.formatNational()) ?? '';
}

const digitsOf = (text: string) => text.replace(/\D/g, '');

const regionOf = (country = '') => country.slice(0, 2).toUpperCase() as CountryCode;
