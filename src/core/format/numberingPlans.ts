import { getExampleNumber, parsePhoneNumberFromString, type CountryCode } from 'libphonenumber-js/max';
import examples from 'libphonenumber-js/mobile/examples';

/** The number in E.164 format, or null if it is invalid. A calling code that was typed with "+" wins over `country`. */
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

/** A stored number with "+" and calling code, or only its digits if it is invalid. */
export const dialable = (stored: string) => toE164(`+${digitsOf(stored)}`) ?? digitsOf(stored);

/** An example of a mobile number, as people write it in that country. */
export function getPhoneExample(country: string) {
  const region = regionOf(country);
  return (region && getExampleNumber(region, examples)?.formatNational()) ?? '';
}

const digitsOf = (text: string) => text.replace(/\D/g, '');

const regionOf = (country = '') => country.slice(0, 2).toUpperCase() as CountryCode;
