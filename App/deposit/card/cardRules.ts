import { getAlpha2 } from '../../ui/locale/countries.ts';
import type { BillingInfo, CircleCardRecord } from '../../wallet/wallets/records.ts';
import type { CardLinkForm } from './pages.ts';

/** In groups of four, as it stands on the card. */
export const formatCardNumber = (text: string) =>
  text
    .replace(/^(\d{4})(\d{1,4})/, '$1 $2')
    .replace(/^(\d{4})\s(\d{4})(\d{1,4})/, '$1 $2 $3')
    .replace(/^(\d{4})\s(\d{4})\s(\d{4})(\d{1,4})/, '$1 $2 $3 $4');

/** As cards write it: "12/27", also for "12/2027". */
export const formatExpiration = (text: string) =>
  text
    .replace(/^(\d{2})(\d{1,2})/, '$1/$2')
    .replace(/^(\d)\//, '0$1/')
    .replace(/\/20(\d{2})$/, '/$1');

/** A card is good until its month is over. */
function isExpiration(text: string, now: Date) {
  const [, month, year] = /^(0[1-9]|1[0-2])\/(\d{2})$/.exec(text) ?? [];
  return new Date(2000 + Number(year), Number(month)) > now;
}

export const isSecurityCode = (code: string) => /^\d{3}$/.test(code);

const withoutBlanks = (number: string) => number.replace(/\s/g, '');

/** Latin letters that no removal of marks makes plain. */
const plainTwins: Record<string, string> = {
  æ: 'ae',
  œ: 'oe',
  ø: 'oe',
  ß: 'ss',
  þ: 'th',
  đ: 'd',
  ð: 'd',
  ł: 'l',
  ı: 'i',
};
const capitalize = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** A name as cards and passports write it: "Müller" is "Mueller", "O'Brien" is "OBrien". */
export function writeName(name: string): string {
  const written = name
    .normalize('NFD')
    .replace(/([aou])\u0308/gi, '$1e')
    .replace(/(a)\u030a/gi, '$1a')
    .replace(/([a-z])[\u0300-\u036f]+/gi, '$1')
    .replace(/[æœøßþđðłı]/gi, (letter) => {
      const twin = plainTwins[letter.toLowerCase()] ?? letter;
      return letter === letter.toLowerCase() ? twin : capitalize(twin);
    })
    .replace(/['’‘ʼ`´.]/g, '')
    .normalize('NFC');
  return name === name.toUpperCase() ? written.toUpperCase() : written;
}

const isName = (name: string) => /^(?!.*\s{2})[a-zA-Z_\-\s]+$/.test(writeName(name));

type Details = Pick<CardLinkForm, 'firstName' | 'lastName' | 'cardNumber' | 'cardExpiration' | 'cardSecurityCode'>;

const tests: Record<keyof Details, (value: string, now: Date) => boolean> = {
  firstName: isName,
  lastName: isName,
  cardNumber: (number) => /^(?!.*\s{2})[\d\s]+$/.test(number),
  cardExpiration: isExpiration,
  cardSecurityCode: isSecurityCode,
};

/** In another script: cards have no such letters. */
export const isForeignName = (name: string) => /[^\x20-\x7f]/.test(writeName(name));

/** The fields that keep the user from going on. */
export const findInvalidDetails = (details: Details, now = new Date()): Set<keyof Details> =>
  new Set((Object.keys(tests) as (keyof Details)[]).filter((field) => !tests[field](details[field], now)));

const accepted = [/^4\d{12}(?:\d{3})?$/, /^5[1-5]\d{14}$/, /^2[2-7]\d{14}$/];

/** Whether it is a whole number of one of the two brands. */
export const isAcceptedCard = (number: string) => accepted.some((brand) => brand.test(withoutBlanks(number)));

/** The first card of a brand is called after it; later ones are counted. */
export function nameCard(brand: string, cards: readonly Pick<CircleCardRecord, 'name'>[]): string {
  const count = cards.filter(({ name }) => name.startsWith(brand)).length;
  return count ? `${brand} ${count + 1}` : brand;
}

/** What the exchange is told of a new card, and what only its processor may read. */
export function describeCard(form: CardLinkForm, cards: readonly Pick<CircleCardRecord, 'name'>[]) {
  const number = withoutBlanks(form.cardNumber);
  const [month = '', year = ''] = form.cardExpiration.split('/');
  const type = number.startsWith('4') ? 'Visa' : 'Mastercard';
  const billingInfo: BillingInfo = {
    name: writeName(`${form.firstName} ${form.lastName}`),
    country: getAlpha2(form.countryCode) ?? '',
    district: form.state,
    line1: form.addressLine1,
    line2: form.addressLine2,
    city: form.city,
    // The processor wants one also where there are none.
    postalCode: form.postalCode || '00000',
  };
  return {
    secret: { number, cvv: form.cardSecurityCode },
    card: {
      data: { mask: number.slice(-4), type },
      depositVerify: true,
      expiryMonth: Number.parseInt(month, 10),
      expiryYear: `20${year}`,
      billingInfo,
      name: nameCard(type, cards),
    },
  };
}
