/*
 * Gives country names in the reader's language and converts between two-letter and three-letter
 * codes. English is registered at once; other tables are imported by `loadCountryNames`, which
 * notes them in `loaded`. The lookups are synchronous and read that set, so until a table has come
 * they answer in English. Sorted lists are made once per table and kept in `lists`.
 */
import { alpha2ToAlpha3, alpha3ToAlpha2, getName, getNames, type LocaleData, registerLocale } from 'i18n-iso-countries';
import en from 'i18n-iso-countries/langs/en.json';

registerLocale(en);

type Table = Promise<{ default: LocaleData }>;
/** There is no table in Tagalog: its readers get the English names. */
const tables: Record<string, () => Table> = {
  de: () => import('i18n-iso-countries/langs/de.json'),
  es: () => import('i18n-iso-countries/langs/es.json'),
  fr: () => import('i18n-iso-countries/langs/fr.json'),
  id: () => import('i18n-iso-countries/langs/id.json'),
  it: () => import('i18n-iso-countries/langs/it.json'),
  ja: () => import('i18n-iso-countries/langs/ja.json'),
  ko: () => import('i18n-iso-countries/langs/ko.json'),
  nl: () => import('i18n-iso-countries/langs/nl.json'),
  pl: () => import('i18n-iso-countries/langs/pl.json'),
  pt: () => import('i18n-iso-countries/langs/pt.json'),
  ru: () => import('i18n-iso-countries/langs/ru.json'),
  th: () => import('i18n-iso-countries/langs/th.json'),
  tr: () => import('i18n-iso-countries/langs/tr.json'),
  uk: () => import('i18n-iso-countries/langs/uk.json'),
  zh: () => import('i18n-iso-countries/langs/zh.json'),
};
const loaded = new Set(['en']);

/**
 * "zh-Hans" and "zh-Hant" both become "zh" and share one table.
 */
const baseOf = (language: string) => language.split('-')[0] ?? language;

/** True when new names came. */
export async function loadCountryNames(language: string): Promise<boolean> {
  const base = baseOf(language);
  const load = loaded.has(base) ? undefined : tables[base];
  if (!load) return false;
  registerLocale((await load()).default);
  // Marked only after it is registered, so `tableFor` never names a table without data. A failed
  // import leaves the language unmarked, and a later call tries again.
  loaded.add(base);
  return true;
}

const tableFor = (language: string) => (loaded.has(baseOf(language)) ? baseOf(language) : 'en');

export const getCountryName = (code: string | null | undefined, language: string): string =>
  (code && getName(code, tableFor(language), { select: 'official' })) || '';

export const getAlpha2 = (alpha3: string): string | undefined => alpha3ToAlpha2(alpha3);
export const getAlpha3 = (alpha2: string): string | undefined => alpha2ToAlpha3(alpha2);

const lists = new Map<string, [code: string, name: string][]>();

/** [ISO 3166-1 alpha-3 code, official name], in the order of the names. */
export function getLocalizedCountriesByAlpha3(language: string): [code: string, name: string][] {
  const table = tableFor(language);
  // Kept by table, so names that come later get a list of their own instead of the English one
  // made before. Callers share the array and must not change it.
  let list = lists.get(table);
  if (!list) {
    list = Object.entries(getNames(table, { select: 'official' }))
      .map(([alpha2, name]): [string, string] => [alpha2ToAlpha3(alpha2) ?? alpha2, name])
      .sort(([, a], [, b]) => a.localeCompare(b, language));
    lists.set(table, list);
  }
  return list;
}
