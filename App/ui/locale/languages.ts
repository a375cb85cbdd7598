/*
 * Holds the app's texts by language and turns a key into a finished text. At start each language
 * has only its own name, apart from English, which is bundled whole. `loadLanguage` imports the
 * two catalogues of a language and puts them into `localeResources`, the state that `translate`
 * reads on every call. `translate` neither waits nor loads, so a language asked for too early is
 * answered in English, and whoever shows texts has to draw them again when `loadLanguage` gives
 * true.
 */
import en from '../../locales/en.json';
import enLegacy from '../../locales/en.legacy.json';
import { holdThaiWords } from './thaiWords.ts';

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
// Replaces the seeded entry whole, so English takes even its own name from en.json.
localeResources.en = { balance: en, vellarin: enLegacy };

/**
 * The order of the pair counts: `loadLanguage` takes it apart by position, and one failed import
 * rejects both.
 */
type Arrival = Promise<[balance: { default: Catalogue }, vellarin: { default: Catalogue }]>;

/** English fills what a language lacks. */
const catalogueLoaders: Record<string, () => Arrival> = {
  de: () => Promise.all([import('../../locales/de.json'), import('../../locales/de.legacy.json')]),
  es: () => Promise.all([import('../../locales/es.json'), import('../../locales/es.legacy.json')]),
  fr: () => Promise.all([import('../../locales/fr.json'), import('../../locales/fr.legacy.json')]),
  id: () => Promise.all([import('../../locales/id.json'), import('../../locales/id.legacy.json')]),
  it: () => Promise.all([import('../../locales/it.json'), import('../../locales/it.legacy.json')]),
  ja: () => Promise.all([import('../../locales/ja.json'), import('../../locales/ja.legacy.json')]),
  ko: () => Promise.all([import('../../locales/ko.json'), import('../../locales/ko.legacy.json')]),
  nl: () => Promise.all([import('../../locales/nl.json'), import('../../locales/nl.legacy.json')]),
  pl: () => Promise.all([import('../../locales/pl.json'), import('../../locales/pl.legacy.json')]),
  pt: () => Promise.all([import('../../locales/pt.json'), import('../../locales/pt.legacy.json')]),
  ru: () => Promise.all([import('../../locales/ru.json'), import('../../locales/ru.legacy.json')]),
  th: () => Promise.all([import('../../locales/th.json'), import('../../locales/th.legacy.json')]),
  'tl-PH': () => Promise.all([import('../../locales/tl-PH.json'), import('../../locales/tl-PH.legacy.json')]),
  tr: () => Promise.all([import('../../locales/tr.json'), import('../../locales/tr.legacy.json')]),
  uk: () => Promise.all([import('../../locales/uk.json'), import('../../locales/uk.legacy.json')]),
  'zh-Hans': () => Promise.all([import('../../locales/zh-Hans.json'), import('../../locales/zh-Hans.legacy.json')]),
  'zh-Hant': () => Promise.all([import('../../locales/zh-Hant.json'), import('../../locales/zh-Hant.legacy.json')]),
};

const loaded = new Set(['en']);

/**
 * Done once on arrival, so `translate` need not treat Thai texts on each call.
 */
const withWholeWords = (code: string, texts: Catalogue): Catalogue =>
  code === 'th' ? Object.fromEntries(Object.entries(texts).map(([key, text]) => [key, holdThaiWords(text)])) : texts;

/** True when new texts came. */
export async function loadLanguage(code: string): Promise<boolean> {
  const load = loaded.has(code) ? undefined : catalogueLoaders[code];
  if (!load) return false;
  const [balance, vellarin] = await load();
  // Reached only when both catalogues are here, so after a failure the next call loads again.
  // Nothing is awaited from here on, so no caller meets a language that is marked but not filled.
  loaded.add(code);
  // The seeded name is spread first: a catalogue with its own `languageNameOf` entry wins, one
  // that lacks it keeps the name.
  localeResources[code] = {
    balance: { ...localeResources[code]?.balance, ...withWholeWords(code, balance.default) },
    vellarin: withWholeWords(code, vellarin.default),
  };
  return true;
}

export type TextValues = Record<string, unknown> & { lng?: string };

/** Some keys are a server's words, which may be "constructor". */
const textOf = (catalogue: Catalogue | undefined, key: string) =>
  catalogue && Object.hasOwn(catalogue, key) ? catalogue[key] : undefined;

/**
 * "{{when, MMM D, YYYY}}" gives the name "when" and the format "MMM D, YYYY": only the first comma
 * parts them.
 */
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
  // Only a missing key moves on to the next source; a text that is present but empty stays.
  const text =
    textOf(localeResources[language]?.[namespace], key) ?? textOf(localeResources.en?.[namespace], key) ?? fallback;
  if (!text.includes('{{')) return text;
  return text.replace(placeholder, (_, name: string, format?: string) => {
    const value = values?.[name];
    // A format counts for `Date` values alone; a date given as a string or number is written as it
    // stands.
    if (format && value instanceof Date) return formatDate(value, format, language);
    return value === undefined || value === null ? '' : String(value);
  });
}
