import { onAppStateChange } from './appState.ts';
import { askLocales } from './askLocales';

export interface PhoneLocale {
  /** "en", "zh" */
  languageCode: string;
  /** "Hans", where the phone tells it. */
  scriptCode: string | undefined;
  countryCode: string | undefined;
  readonly decimalSeparator: string;
}

// Selectors ask for the country all the time, and the phone's answer is slow.
type Locale = ReturnType<typeof askLocales>[number];
let locales: Locale[] | undefined;
const getLocales = (): Locale[] => {
  locales ??= askLocales();
  return locales;
};

/** Most phones and browsers say "zh-TW" and leave the script to be known. */
const scriptOfChinese = ({ languageCode, regionCode }: Locale) => {
  if (languageCode !== 'zh') return undefined;
  return ['TW', 'HK', 'MO'].includes(regionCode ?? '') ? 'Hant' : 'Hans';
};

/** The languages that the user prefers, best first; at least one. */
export const getPhoneLocales = (): PhoneLocale[] =>
  getLocales().map((locale) => ({
    languageCode: locale.languageCode ?? 'en',
    scriptCode: locale.languageScriptCode ?? scriptOfChinese(locale),
    countryCode: locale.regionCode ?? undefined,
    get decimalSeparator() {
      return locale.decimalSeparator ?? '.';
    },
  }));

/** Two capital letters. A phone that tells no country counts as American. */
export const getPhoneCountry = (): string =>
  getLocales()
    .find(({ regionCode }) => regionCode)
    ?.regionCode?.toUpperCase() ?? 'US';

/** Codes of three letters, best first; a browser knows none. */
export const getPhoneCurrencies = (): string[] => [
  ...new Set(getLocales().flatMap(({ currencyCode }) => currencyCode ?? [])),
];

/** The phone's language or region can only change while the app is out of sight. */
export function onLocaleChange(listener: () => void): () => void {
  return onAppStateChange((state) => {
    if (state !== 'active') return;
    const before = JSON.stringify(getLocales());
    locales = undefined;
    if (JSON.stringify(getLocales()) !== before) listener();
  });
}
