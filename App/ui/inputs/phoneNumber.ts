import { getAlpha2 } from '../locale/countries.ts';
import { dialingCodes } from './dialingCodes.ts';

/** Of a three-letter country code; nothing for a country without one. */
export const getDialingCode = (countryCode: string): string | undefined => dialingCodes[getAlpha2(countryCode) ?? ''];

/** Italy, San Marino and some African countries: the 0 at the beginning is dialled from abroad as well. */
const codesThatKeepZero = ['39', '378', '225', '226', '227', '229', '242'];

/**
 * The digits of a national number. Phones fill in "(617) 555-0100", or "+1 617..." although the dialling code stands
 * beside the field. Most people begin with the 0 that they dial at home: behind the code it leads nowhere.
 */
export function readPhoneNumber(text: string, dialingCode = '', maxLength = 15) {
  const digits = text.replace(/\D/g, '');
  const code = dialingCode.replace(/\D/g, '');
  const hasCode = text.trim().startsWith('+') && digits.startsWith(code);
  const number = digits.slice(hasCode ? code.length : 0);
  return (code && !codesThatKeepZero.includes(code) ? number.replace(/^0+/, '') : number).slice(0, maxLength);
}

/**
 * The national number as text messages reach it, from abroad. At home Argentines write a 15 into mobile numbers, as in
 * "011 15-2345-6789"; behind the dialling code these begin with a 9 instead.
 */
export async function toReachableNumber(dialingCode: string, number: string) {
  if (dialingCode.replace(/\D/g, '') !== '54') return number;
  // The list of all countries' numbers is large: it is loaded for those who need it.
  const { parsePhoneNumberFromString } = await import('libphonenumber-js');
  return parsePhoneNumberFromString(number, 'AR')?.nationalNumber ?? number;
}

export const isValidPhoneNumber = (number: string) => number.length >= 7;

export const isValidCountryTelCode = (code: string) => /^[\d+\s]+$/.test(code) && !/\s\s/.test(code);
