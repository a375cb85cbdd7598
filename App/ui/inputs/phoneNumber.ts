import { getAlpha2 } from '../locale/countries.ts';
import { dialingCodes } from './dialingCodes.ts';

/** Of a three-letter country code; nothing for a country without one. */
export const getDialingCode = (countryCode: string): string | undefined => dialingCodes[getAlpha2(countryCode) ?? ''];

/**
 * The digits of a national number. Phones fill in "(617) 555-0100", or "+1 617..." although the dialling code stands
 * beside the field.
 */
export function readPhoneNumber(text: string, dialingCode = '', maxLength = 15) {
  const digits = text.replace(/\D/g, '');
  const code = dialingCode.replace(/\D/g, '');
  const hasCode = text.trim().startsWith('+') && digits.startsWith(code);
  return digits.slice(hasCode ? code.length : 0).slice(0, maxLength);
}

export const isValidPhoneNumber = (number: string) => number.length >= 7;

export const isValidCountryTelCode = (code: string) => /^[\d+\s]+$/.test(code) && !/\s\s/.test(code);
