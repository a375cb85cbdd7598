import { useForm } from '../../ui/form/useForm.ts';
import type { IntlKycFormState } from './pages.ts';

/** The European Union, the rest of its economic area, and Switzerland. */
export const TOVRA_EU_COUNTRIES = [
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

/** How long a postal code has to be in that country; 0 where there may be none. */
const getLeastLength = (countryCode: string) => {
  if (countryCode === 'USA') return 5;
  return TOVRA_EU_COUNTRIES.includes(countryCode) ? 1 : 0;
};

/** Judges postal codes by the form's country: its own, and with `test` any other. */
export function useIsPostalCodeRequiredAndValid(): [
  isRequired: boolean,
  isValid: boolean,
  test: (postalCode: string) => boolean,
] {
  const [{ countryCode, postalCode }] = useForm<IntlKycFormState>();
  const leastLength = getLeastLength(countryCode);
  const test = (code: string) => code.length >= leastLength;
  return [leastLength > 0, test(postalCode), test];
}
