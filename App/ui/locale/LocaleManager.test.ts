/*
 * Checks LocaleManager against a phone whose languages, country and decimal key each test can
 * choose. startOn sets up that phone and builds a manager on it; the tests then follow texts,
 * events, numbers and dates through the manager. The device module and the English texts are
 * replaced, while other languages are loaded by the manager itself.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { formatAge } from './age.ts';
import { LocaleManager, type LocaleState } from './LocaleManager.ts';

/**
 * Hoisted, because vi.mock is moved above the imports, and importing LocaleManager already builds
 * its singleton, which asks this phone for its locales.
 */
const phone = vi.hoisted(() => ({
  locales: [] as { languageCode: string; scriptCode?: string; decimalSeparator: string }[],
  country: 'US',
}));
vi.mock('../../device/locale.ts', () => ({
  getPhoneLocales: () => phone.locales,
  getPhoneCountry: () => phone.country,
  onLocaleChange: () => () => {},
}));
vi.mock('../../locales/en.json', () => ({
  default: {
    greeting: 'Hello {{ name }}, you owe {{amount}} since {{ since, MMM D }}',
    'languageNameOf.de': 'German',
    plain: 'Plain',
  },
}));

/**
 * The phone must be set before the manager is built: its constructor reads languages and country.
 * "zh-Hant" is split into a language and a script code.
 */
const startOn = (languages: string[], country = 'US', decimalSeparator = '.') => {
  phone.locales = languages.map((tag) => {
    const [languageCode = '', scriptCode] = tag.split('-');
    return { languageCode, scriptCode, decimalSeparator };
  });
  phone.country = country;
  return new LocaleManager();
};

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
});

// Texts go by the first language that has some, numbers by the first language of all: ["zh", "de"]
// reads German and formats for zh-CN. "notalanguage" is too long for a language tag, so the
// manager stays with en-US.
it.each([
  [['fr', 'en'], 'CA', 'fr', 'fr-CA'],
  [['zh', 'de'], 'CN', 'de', 'zh-CN'],
  [['zh-Hant'], 'TW', 'zh-Hant', 'zh-Hant-TW'],
  [['tl'], 'PH', 'en', 'tl-PH'],
  [[], '', 'en', 'en-US'],
  [['notalanguage'], 'US', 'en', 'en-US'],
])('a phone in %j (%s) gets texts in %s and numbers of %s', (languages, country, appLanguage, locale) => {
  const manager = startOn(languages, country);
  expect(manager.appLanguage).toBe(appLanguage);
  expect(manager.getDeviceLocale()).toBe(locale);
});

describe('texts', () => {
  // They work without their manager because both are arrow functions bound to it.
  const { t, tLegacy } = startOn(['en']);

  it('fills values in one pass, whatever they hold', () => {
    // The name holds a placeholder and the patterns "$&" and "$1", which String.replace would fill
    // in if it were given as a plain replacement text.
    const values = { name: '{{ amount }} $& $1', amount: '$1,000', since: new Date(2026, 2, 5) };
    expect(t('greeting', values)).toBe('Hello {{ amount }} $& $1, you owe $1,000 since Mar 5');
  });

  it('falls back to English, then to the text given, then to the key', () => {
    expect(t('plain', { lng: 'de' })).toBe('Plain');
    expect(t('languageNameOf.de')).toBe('German');
    expect(t('languageNameOf.de', { lng: 'de' })).toBe('Deutsch');
    expect(t('missing.key', 'Given')).toBe('Given');
    expect(tLegacy('missing_key')).toBe('missing_key');
    // Plain objects inherit a constructor property, which must not pass for a text.
    expect(tLegacy('constructor', 'Builder')).toBe('Builder');
  });
});

describe('a change', () => {
  it('of the language is told once, with new functions, and an empty one changes nothing', () => {
    const manager = startOn(['en']);
    const states: LocaleState[] = [manager.getLocaleState()];
    manager.on('appLanguageChanged', (state) => states.push(state));
    // No await is needed: the event is sent before setAppLanguage first waits.
    void manager.setAppLanguage('xx');
    void manager.setAppLanguage('xx');
    void manager.setAppLanguage('');
    expect(states.map((state) => state.appLanguage)).toEqual(['en', 'xx']);
    expect(states[1]?.t).not.toBe(states[0]?.t);
  });

  it('of the region moves the separators, and a country that is not told stays', () => {
    const manager = startOn(['en']);
    const changed = vi.fn();
    manager.on('deviceLocaleChanged', changed);
    manager.setDeviceLocale({ deviceLanguage: 'es', deviceCountry: 'ES' });
    expect([manager.decimalSeparator, manager.groupingSeparator]).toEqual([',', '']);
    manager.setDeviceLocale({ deviceLanguage: 'de', deviceCountry: '' });
    expect(manager.getDeviceLocale()).toBe('de-ES');
    manager.setDeviceLocale({ deviceLanguage: 'no such tag', deviceCountry: 'US' });
    expect(manager.getDeviceLocale()).toBe('de-ES');
    // The malformed tag is dropped without an event, which leaves the changes to es-ES and de-ES.
    expect(changed).toHaveBeenCalledTimes(2);
  });

  it('brings the texts and the country names of the language', async () => {
    const manager = startOn(['en']);
    await manager.setAppLanguage('de');
    expect(manager.t('form.cancel.button')).toBe('Abbrechen');
    expect(manager.t('plain')).toBe('Plain');
    expect(manager.getLocalizedCountryName('DEU')).toBe('Deutschland');
    expect(manager.getLocalizedCountryName('')).toBe('');
    expect(manager.getLocaleState().getLocalizedCountriesList()[0]).toEqual(['AFG', 'Afghanistan']);
  });

  it('keeps Thai words together that no dictionary knows', async () => {
    const manager = startOn(['en']);
    await manager.setAppLanguage('th');
    // U+2060 is the word joiner: it forbids a line break where it stands.
    expect(manager.t('crypto')).toBe('ค\u2060ริ\u2060ป\u2060โต');
  });
});

it('puts stored values into input fields, and takes typed ones back', () => {
  const german = startOn(['de'], 'DE', ',');
  expect(german.localizeNumber(1234.5)).toBe('1234,5');
  expect(german.localizeNumber('1,234.5')).toBe('1234,5');
  expect(german.localizeNumber('2.5e-7')).toBe('0,00000025');
  expect(german.localizeNumber('')).toBe('0');
  expect(german.parseLocalizedNumber(german.normalizeOSKeyboardDecimalInput('012,5'))).toBe(12.5);
  expect(german.parseLocalizedNumber(42)).toBe(42);
});

it.each([
  ['en', 'US', '.'],
  ['de', 'DE', ','],
  ['es', 'ES', ','],
  ['pl', 'PL', ','],
  ['de', 'CH', '.'],
  ['hi', 'IN', '.'],
  ['ar', 'EG', '٫'],
  // The keyboard follows another setting than the app.
  ['en', 'US', ','],
  ['de', 'DE', '.'],
])('an amount stays itself in %s-%s on a keyboard with "%s"', (language, country, key) => {
  const manager = startOn([language], country, key);
  // The way of a typed text in a form: cleaned first, then parsed.
  const take = (text: string) => manager.parseLocalizedNumber(manager.normalizeOSKeyboardDecimalInput(text));
  for (const amount of [0.00000025, 0.5, 100, 1000, 1234.5, 1234567.89]) {
    expect(take(manager.localizeNumber(amount))).toBe(amount);
  }
  expect(take(`1234${key}5`)).toBe(1234.5);
  // Typed on: each press is cleaned before the next.
  let field = '';
  // Each press is added to the cleaned field, so "0100", the key and "05" must end as 100.05, and
  // the key may not be taken for a grouping separator on the way.
  for (const press of ['0', '1', '0', '0', key, '0', '5'])
    field = manager.normalizeOSKeyboardDecimalInput(field + press);
  expect(manager.parseLocalizedNumber(field)).toBe(100.05);
});

describe('dates', () => {
  // Month 2 is March, and the time is local, so the expected texts do not depend on the time zone.
  const moment = new Date(2026, 2, 5, 15, 7, 9);
  it.each([
    ['MMM D, YYYY', 'en', 'Mar 5, 2026'],
    ['MMM DD, YYYY hh:mm a', 'en', 'Mar 05, 2026 03:07 pm'],
    ['MM/DD/YYYY, hh:mm A', 'en', '03/05/2026, 03:07 PM'],
    ['L', 'en', '03/05/2026'],
    ['lll', 'en', 'Mar 5, 2026 3:07 PM'],
    ['LTS', 'de', '15:07:09'],
    ['L', 'de', '05.03.2026'],
    ['MMMM D, YYYY hh:mm a', 'de', '5. März 2026 15:07'],
    ['MMM D', 'ja', '3月5日'],
    ['D MMMM', 'ru', '5 марта'],
    ['MMMM YYYY', 'ru', 'март 2026 г.'],
    ['YYYY', 'th', '2026'],
    // Begins on the left, as the app does.
    ['MMM D, YYYY', 'ar', '\u200e5 مارس 2026'],
    ['[on] MMM', 'xx', 'on Mar'],
  ])('%s in %s is %s', (format, language, text) => {
    expect(startOn(['en']).formatDateTime(moment, format, language)).toBe(text);
  });

  it('takes a day without a time as that day here', () => {
    const { formatDateTime } = startOn(['en']);
    // JavaScript reads a bare "2026-03-05" as midnight UTC, which is still March 4 in America; the
    // expected 00:00 is local.
    expect(formatDateTime('2026-03-05', 'YYYY-MM-DD HH:mm')).toBe('2026-03-05 00:00');
    expect(formatDateTime('soon', 'L')).toBe('');
  });

  it('tells how long ago in the language of the texts, and in English until its words have come', async () => {
    const manager = startOn(['en']);
    const hourAgo = Date.now() - 3_600_000;
    const change = manager.setAppLanguage('nl');
    // The language is Dutch already, but its words are still on their way.
    expect(manager.formatTimeFromNow(hourAgo)).toBe('1 hour ago');
    await change;
    expect(manager.formatTimeFromNow(hourAgo)).toBe('1 uur geleden');
    expect(manager.formatTimeFromNow(hourAgo, { suffix: false })).toBe('1 uur');
  });

  it('tells of what has happened as past, though this clock may be behind the server’s', () => {
    // Without its Z the text names no time zone; it still has to be read as UTC, or an hour ago
    // would come out wrong away from Greenwich.
    const age = (milliseconds: number) =>
      formatAge(new Date(Date.now() + milliseconds).toISOString().replace('Z', ''), startOn(['en']));
    // Three seconds ahead of this clock still count as 0 seconds ago.
    expect([3000, 400, 0, -3_600_000].map(age)).toEqual([...Array(3).fill('0 seconds ago'), '1 hour ago']);
  });
});
