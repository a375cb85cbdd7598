/*
 * Keeps two settings apart, the language of the texts and the locale of numbers and dates, and
 * hands both to the app. A change of either goes through its setter, which stores it, builds a new
 * state and tells the listeners; the formatting methods read the current settings when called and
 * leave the work to the modules beside this one. The constructor detects both from the phone, and
 * a singleton is built when the module loads. Texts of a language can arrive later than the
 * language itself, so one switch can send two events.
 */
import { environment } from '../../core/environment.ts';
import { getPhoneCountry, getPhoneLocales, onLocaleChange } from '../../device/locale.ts';
import { getCountryName, getLocalizedCountriesByAlpha3, loadCountryNames } from './countries.ts';
import { type DateValue, formatDate, hasDateLocale, toDate } from './dates.ts';
import { formatDistance, loadDistanceWords } from './distance.ts';
import { loadLanguage, localeResources, type TextValues, translate } from './languages.ts';
import {
  formatNumber,
  formatPercentage,
  formatPrice,
  formatQuantity,
  type PriceOptions,
  type QuantityOptions,
} from './numbers.ts';
import { checkInScientificNotation, getNumberStyle, normalizeDecimalInput, parseNumber } from './parse.ts';

export const LocaleEvent = {
  APP_LANGUAGE_CHANGED: 'appLanguageChanged',
  DEVICE_LOCALE_CHANGED: 'deviceLocaleChanged',
} as const;
export type LocaleEvent = (typeof LocaleEvent)[keyof typeof LocaleEvent];
type Listener = (state: LocaleState) => void;

/** A text as second argument is shown when the key has none. */
export type Translate = (key: string, values?: TextValues | string) => string;

export type LocaleState = ReturnType<LocaleManager['getLocaleState']>;

interface PhoneLocale {
  languageCode?: string | null;
  scriptCode?: string | null;
}
/** Chinese is told apart by its script: "zh-Hans", "zh-Hant". */
export const getCombinedLanguageScriptCode = ({ languageCode, scriptCode }: PhoneLocale = {}) =>
  languageCode === 'zh' && scriptCode ? `zh-${scriptCode}` : (languageCode ?? '');

/** Many number pads on Android have a point, and no comma. */
const padKeys = process.env.EXPO_OS === 'android' ? ['.'] : [];

/**
 * Stands above the class, as does LocaleEvent: the singleton is built while the class is being
 * defined, and its constructor already logs and may emit, which would fail on a const not yet set.
 */
const log = (line: string) => {
  if (environment.name !== 'test') console.debug(line);
};

/** Knows the app language (it chooses the texts) and the phone's locale (it rules numbers and dates). */
export class LocaleManager {
  static readonly singleton = new LocaleManager();
  static getLocaleState = () => LocaleManager.singleton.getLocaleState();
  static getDeviceLocale = () => LocaleManager.singleton.getDeviceLocale();
  static setAppLanguage = (code?: string | null) => LocaleManager.singleton.setAppLanguage(code);
  static on = (event: LocaleEvent, listener: Listener) => LocaleManager.singleton.on(event, listener);
  static off = (event: LocaleEvent, listener: Listener) => LocaleManager.singleton.off(event, listener);

  /**
   * Kept where the phone names nothing usable: no language with texts leaves "en", an empty
   * country leaves "US".
   */
  appLanguage = 'en';
  deviceLanguage = 'en';
  deviceCountry = 'US';
  /** What the listeners were told last; the same object until something changes. */
  state: LocaleState;
  private readonly listeners: Record<LocaleEvent, Set<Listener>> = {
    appLanguageChanged: new Set(),
    deviceLocaleChanged: new Set(),
  };

  /**
   * The instance fields, arrow functions included, are set before this body runs, so it can call
   * them. A later change on the phone moves the device locale but does not touch the app language.
   */
  constructor() {
    this.state = this.getLocaleState();
    void this.setAppLanguage(this.detectSupportedLanguage());
    this.setDeviceLocale(this.detectDeviceLocale());
    onLocaleChange(() => this.setDeviceLocale(this.detectDeviceLocale()));
  }

  on = (event: LocaleEvent, listener: Listener) => {
    this.listeners[event].add(listener);
  };
  off = (event: LocaleEvent, listener: Listener) => {
    this.listeners[event].delete(listener);
  };
  /**
   * State first, so that listeners and readers of state see the same object. The copy lets a
   * listener remove itself or add others without changing this round.
   */
  private emit(event: LocaleEvent) {
    this.state = this.getLocaleState();
    for (const listener of [...this.listeners[event]]) listener(this.state);
  }

  /**
   * Takes the first of the phone's languages that has texts. Object.hasOwn keeps inherited names
   * such as "constructor" out; with no match the result is undefined, and setAppLanguage then does
   * nothing.
   */
  detectSupportedLanguage = () => {
    const code = getPhoneLocales()
      .map(getCombinedLanguageScriptCode)
      .find((found) => Object.hasOwn(localeResources, found));
    if (code) log(`Best supported app language detected as "${code}"`);
    return code;
  };

  /**
   * The country is asked for separately from the language, so an English phone in Germany can give
   * "en-DE". An unknown part is "", and setDeviceLocale keeps the old one for it.
   */
  detectDeviceLocale = () => {
    const deviceLanguage = getCombinedLanguageScriptCode(getPhoneLocales()[0]);
    const deviceCountry = getPhoneCountry() ?? '';
    log(`Device locale detected as "${deviceLanguage}-${deviceCountry}"`);
    return { deviceLanguage, deviceCountry };
  };

  /** Settles when the language's texts are at hand. Until then, and when they cannot be had, English is shown. */
  setAppLanguage = async (code?: string | null): Promise<void> => {
    if (!code) return;
    if (code !== this.appLanguage) {
      this.appLanguage = code;
      log(`App language set to "${code}"`);
      this.emit(LocaleEvent.APP_LANGUAGE_CHANGED);
    }
    // Also runs when the language is unchanged, as at the start with "en". allSettled lets the
    // texts come through when the country names fail, and the other way round.
    const arrivals = await Promise.allSettled([loadLanguage(code), loadCountryNames(code), loadDistanceWords(code)]);
    const hasNews = arrivals.some((arrival) => arrival.status === 'fulfilled' && arrival.value);
    // Announced again because the words are there now. If the user has gone from "de" to "nl" in
    // the meantime, the late German texts stay silent.
    if (hasNews && this.appLanguage === code) this.emit(LocaleEvent.APP_LANGUAGE_CHANGED);
  };

  setDeviceLocale = (found: { deviceLanguage?: string | null; deviceCountry?: string | null }) => {
    const deviceLanguage = found.deviceLanguage || this.deviceLanguage;
    const deviceCountry = found.deviceCountry || this.deviceCountry;
    const tag = `${deviceLanguage}-${deviceCountry}`;
    try {
      // Throws a RangeError for a malformed tag such as "no such tag-US"; the old locale then
      // stays, as Intl would refuse the new one for every number.
      Intl.getCanonicalLocales(tag);
    } catch {
      log(`Device locale "${tag}" is none that numbers can be formatted for`);
      return;
    }
    // The phone may report a change that leaves the tag as it was; listeners hear nothing then.
    if (tag === this.getDeviceLocale()) return;
    Object.assign(this, { deviceLanguage, deviceCountry });
    log(`Device locale set to "${tag}"`);
    this.emit(LocaleEvent.DEVICE_LOCALE_CHANGED);
  };

  // Worked out when they are asked for: the first formatted number is slow, and the app's first frame needs none.
  get decimalSeparator() {
    return getNumberStyle(this.getDeviceLocale()).decimal;
  }
  get groupingSeparator() {
    return getNumberStyle(this.getDeviceLocale()).groupOfThousand;
  }

  getDeviceLocale = () => `${this.deviceLanguage}-${this.deviceCountry}`;

  /**
   * Finds the name under which the dates are known. With the country "AT", "de" tries "de-at",
   * then "de", then settles for "en"; the two Chinese scripts have fixed names whatever the
   * country.
   */
  getDeviceLocaleForMoment = (language = this.deviceLanguage) => {
    if (language === 'zh-Hans') return 'zh-cn';
    if (language === 'zh-Hant') return 'zh-tw';
    const names = [`${language}-${this.deviceCountry}`.toLowerCase(), language.split('-')[0] ?? ''];
    return names.find(hasDateLocale) ?? 'en';
  };

  formatDateTime = (value: DateValue, format: string, language?: string) =>
    formatDate(value, format, this.getDeviceLocaleForMoment(language));

  /** How long ago, or how far ahead, in the words of the texts around it: "2 hours ago"; without `suffix`, "2 hours". */
  formatTimeFromNow = (value: DateValue, { suffix = true } = {}) =>
    formatDistance(toDate(value), new Date(), this.appLanguage, suffix);

  formatFiatCurrency = (value: number) =>
    formatNumber(value, this.getDeviceLocale(), { minimumFractionDigits: 2, maximumFractionDigits: 2 });

  formatNumber = (value: number, options?: Intl.NumberFormatOptions) =>
    formatNumber(value, this.getDeviceLocale(), options);

  formatPercentage = (value: number, options?: { useAbbreviation?: boolean }) =>
    formatPercentage(value, this.getDeviceLocale(), options);

  formatPrice = (value: number, options?: PriceOptions) => formatPrice(value, this.getDeviceLocale(), options);

  formatQuantity = (value: number, options?: QuantityOptions) => formatQuantity(value, this.getDeviceLocale(), options);

  getLocalizedCountryName = (code?: string | null) => getCountryName(code, this.appLanguage);

  getLocalizedCountriesList = (language: string) => getLocalizedCountriesByAlpha3(language);

  /**
   * For German in Germany: "de, de-DE;q=0.9, de;q=0.8, en;q=0.5". The entries go down in
   * preference, and one without q counts as 1.
   */
  getAcceptLanguageHeaderValue = () =>
    `${this.appLanguage}, ${this.getDeviceLocale()};q=0.9, ${this.deviceLanguage};q=0.8, en;q=0.5`;

  /** For every text of a decimal keyboard, before a form holds it: the keyboard may write another separator. */
  normalizeOSKeyboardDecimalInput = (input: string, decimals?: number) =>
    normalizeDecimalInput(input, {
      keys: [getPhoneLocales()[0]?.decimalSeparator ?? this.decimalSeparator, ...padKeys],
      own: this.decimalSeparator,
      group: this.groupingSeparator,
      decimals,
    });

  parseLocalizedNumber = (value: string | number) =>
    typeof value === 'number' ? value : parseNumber(value, this.getDeviceLocale());

  /** What an input field shows for a stored value: a number, or a text in machine form ("1234.5"). */
  localizeNumber = (value?: string | number | null) => {
    if (value === undefined || value === null || value === '') return '0';
    // A text is in machine form and so read as en-US, whatever the phone says: "1,234.5" is
    // 1234.5. One such as "2.5e-7" goes to parseFloat, which knows exponents.
    const number =
      typeof value === 'number'
        ? value
        : checkInScientificNotation(value)
          ? Number.parseFloat(value)
          : parseNumber(value, 'en-US');
    // No grouping, since the text stands in a field to be edited. 20 decimals keep 0.00000025 from
    // being rounded to 0, which Intl would do with its default of 3.
    return formatNumber(number, this.getDeviceLocale(), {
      useGrouping: false,
      minimumFractionDigits: Number.isInteger(number) ? 0 : 1,
      maximumFractionDigits: 20,
    });
  };

  private translate(namespace: 'balance' | 'vellarin', key: string, values?: TextValues | string) {
    // A string is the fallback text and brings no options, so such a call uses the app language.
    const options = typeof values === 'string' ? undefined : values;
    const fallback = typeof values === 'string' ? values : key;
    return translate(options?.lng ?? this.appLanguage, namespace, key, options, fallback, this.formatDateTime);
  }
  t: Translate = (key, values) =>
    key.startsWith('vellarin:')
      ? this.tLegacy(key.slice('vellarin:'.length), values)
      : this.translate('balance', key, values);
  tLegacy: Translate = (key, values) => this.translate('vellarin', key, values);

  /**
   * A snapshot in part: the language, the country and the separators are those of this moment, but
   * the renewed functions ask the manager when they are called and so follow a later change.
   */
  getLocaleState = () => {
    const { appLanguage } = this;
    const deviceLocale = this.getDeviceLocale();
    // New functions each time: components remember what they worked out for as long as the function stays the same.
    const renew = <Args extends unknown[], Result>(operation: (...args: Args) => Result) => {
      return (...args: Args) => operation(...args);
    };
    return {
      appLanguage,
      appLanguageName: this.t(`languageNameOf.${appLanguage}`),
      setAppLanguage: this.setAppLanguage,
      deviceCountry: this.deviceCountry,
      deviceLanguage: this.deviceLanguage,
      deviceLocale,
      // A getter, so that building a state formats no number; spreading the state would call it.
      get decimalSeparator() {
        return getNumberStyle(deviceLocale).decimal;
      },
      get groupingSeparator() {
        return getNumberStyle(deviceLocale).groupOfThousand;
      },
      formatDateTime: renew(this.formatDateTime),
      formatTimeFromNow: renew(this.formatTimeFromNow),
      formatFiatCurrency: renew(this.formatFiatCurrency),
      formatNumber: renew(this.formatNumber),
      formatPercentage: renew(this.formatPercentage),
      formatPrice: renew(this.formatPrice),
      formatQuantity: renew(this.formatQuantity),
      getLocalizedCountryName: renew(this.getLocalizedCountryName),
      getLocalizedCountriesList: () => this.getLocalizedCountriesList(appLanguage),
      acceptLanguageHeaderValue: this.getAcceptLanguageHeaderValue(),
      normalizeOSKeyboardDecimalInput: renew(this.normalizeOSKeyboardDecimalInput),
      parseLocalizedNumber: renew(this.parseLocalizedNumber),
      localizeNumber: renew(this.localizeNumber),
      t: renew(this.t) as Translate,
      tLegacy: renew(this.tLegacy) as Translate,
    };
  };
}

/** The older texts, for code outside any screen. */
export const i18n = { t: LocaleManager.singleton.tLegacy };
