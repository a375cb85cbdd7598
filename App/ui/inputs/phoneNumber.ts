import { getAlpha2 } from '../locale/countries.ts';
import { dialingCodes } from './dialingCodes.ts';

/** Of a three-letter country code; nothing for a country without one. */
export const getDialingCode = (countryCode: string): string | undefined => dialingCodes[getAlpha2(countryCode) ?? ''];

export const isValidPhoneNumber = (number: string) => number.length >= 7;

export const isValidCountryTelCode = (code: string) => /^[\d+\s]+$/.test(code) && !/\s\s/.test(code);
