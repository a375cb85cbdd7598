import en from '../../locales/en.json';
import enLegacy from '../../locales/en.legacy.json';

type Catalogue = Record<string, string>;
export interface Catalogues {
  balance: Catalogue;
  vellarin: Catalogue;
}

/** Each language's name in itself: the chooser shows them all without loading eighteen catalogues. */
const ownNames = {
  de: 'Deutsch',
  en: 'English',
  es: 'Español',
  fr: 'Français',
  id: 'Bahasa Indonesia',
  it: 'Italiano',
  ja: '日本語',
  ko: '한국어',
  nl: 'Nederlands',
  pl: 'Polski',
  pt: 'Português',
  ru: 'Русский',
  th: 'ไทย',
  'tl-PH': 'Tagalog',
  tr: 'Türkçe',
  uk: 'Українська',
  'zh-Hans': '简体中文',
  'zh-Hant': '繁體中文',
};

export const supportedLanguages = Object.keys(ownNames);

/** The texts that are at hand. English is always whole; the others are filled by `loadLanguage`. */
export const localeResources: Record<string, Catalogues> = Object.fromEntries(
  Object.entries(ownNames).map(([code, name]) => [
    code,
    { balance: { [`languageNameOf.${code}`]: name }, vellarin: {} },
  ]),
);
localeResources.en = { balance: en, vellarin: enLegacy };

/** A language without an entry here speaks English until its catalogues are written. */
const catalogueLoaders: Record<
  string,
  () => Promise<[balance: { default: Catalogue }, vellarin: { default: Catalogue }]>
> = {
  de: () => Promise.all([import('../../locales/de.json'), import('../../locales/de.legacy.json')]),
};

const loaded = new Set(['en']);

/** True when new texts came. */
export async function loadLanguage(code: string): Promise<boolean> {
  const load = loaded.has(code) ? undefined : catalogueLoaders[code];
  if (!load) return false;
  const [balance, vellarin] = await load();
  loaded.add(code);
  localeResources[code] = { balance: balance.default, vellarin: vellarin.default };
  return true;
}

export type TextValues = Record<string, unknown> & { lng?: string };

/** Some keys are a server's words, which may be "constructor". */
const textOf = (catalogue: Catalogue | undefined, key: string) =>
  catalogue && Object.hasOwn(catalogue, key) ? catalogue[key] : undefined;

const placeholder = /\{\{\s*([^\s{},]+)\s*(?:,\s*([^{}]*?)\s*)?\}\}/g;

/**
 * The text of a key in a language, else in English, else `fallback`, else the key itself. One pass: values hold prices
 * and server texts, so nothing inside them is a placeholder or a pattern.
 */
export function translate(
  language: string,
  namespace: keyof Catalogues,
  key: string,
  values: TextValues | undefined,
  fallback: string,
  formatDate: (date: Date, format: string, language: string) => string,
): string {
  const text =
    textOf(localeResources[language]?.[namespace], key) ?? textOf(localeResources.en?.[namespace], key) ?? fallback;
  if (!text.includes('{{')) return text;
  return text.replace(placeholder, (_, name: string, format?: string) => {
    const value = values?.[name];
    if (format && value instanceof Date) return formatDate(value, format, language);
    return value === undefined || value === null ? '' : String(value);
  });
}
