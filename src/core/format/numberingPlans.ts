import { getExampleNumber, parsePhoneNumberFromString, type CountryCode } from 'libphonenumber-js/max';
import examples from 'libphonenumber-js/mobile/examples';

/** As the backend keeps it, or null for a number that can't exist; a calling code after "+" overrules the country. */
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

/** A stored number as it is dialled from anywhere, or its bare digits if it can't exist. */
export const dialable = (stored: string) => toE164(`+${digitsOf(stored)}`) ?? digitsOf(stored);

/** What a mobile number of the country looks like at home. */
export function getPhoneExample(country: string) {
  const region = regionOf(country);
  return (region && getExampleNumber(region, examples)?.formatNational()) ?? '';
}

const digitsOf = (text: string) => text.replace(/\D/g, '');

const regionOf = (country = '') => country.slice(0, 2).toUpperCase() as CountryCode;
