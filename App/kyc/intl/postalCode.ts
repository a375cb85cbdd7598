import { useForm } from '../../ui/form/useForm.ts';
import type { IntlKycFormState } from './pages.ts';

/** The European Union, the rest of its economic area, and Switzerland. */
const TOVRA_EU_COUNTRIES = [
  'AUT',
  'BEL',
  'BGR',
  'HRV',
  'CYP',
  'CZE',
  'DNK',
  'EST',
  'FIN',
  'FRA',
  'DEU',
  'GRC',
  'HUN',
  'IRL',
  'ITA',
  'LVA',
  'LTU',
  'LUX',
  'MLT',
  'NLD',
  'POL',
  'PRT',
  'ROU',
  'SVK',
  'SVN',
  'ESP',
  'SWE',
  'ISL',
  'LIE',
  'NOR',
  'CHE',
];

const isRequired = (countryCode: string) => countryCode === 'USA' || TOVRA_EU_COUNTRIES.includes(countryCode);

export const isPostalCodeValid = (countryCode: string, postalCode: string) =>
  !isRequired(countryCode) || postalCode.length > (countryCode === 'USA' ? 4 : 0);

/** Judges postal codes by the form's country: the form's own, and with `test` any other. */
export function useIsPostalCodeRequiredAndValid(): [
  isRequired: boolean,
  isValid: boolean,
  test: (postalCode: string) => boolean,
] {
  const [{ countryCode, postalCode }] = useForm<IntlKycFormState>();
  const test = (code: string) => isPostalCodeValid(countryCode, code);
  return [isRequired(countryCode), test(postalCode), test];
}
