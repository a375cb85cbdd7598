import { expect, test } from 'vitest';
import {
  describeCard,
  findInvalidDetails,
  formatCardNumber,
  formatExpiration,
  isAcceptedCard,
  nameCard,
  writeName,
} from './cardRules.ts';
import type { CardLinkForm } from './pages.ts';

const form: CardLinkForm = {
  firstName: 'Juno',
  lastName: 'Park-Lee',
  cardNumber: '4111 1111 1111 1111',
  cardExpiration: '02/29',
  cardSecurityCode: '123',
  addressLine1: '7 Pier Road',
  addressLine2: '',
  city: 'Dublin',
  state: 'Leinster',
  postalCode: '',
  countryCode: 'IRL',
};

test('digits stand in groups while they are typed or pasted', () => {
  const typed = [...'4111111111111111'].reduce((text, digit) => formatCardNumber(text + digit), '');
  expect(typed).toBe(form.cardNumber);
  expect(formatCardNumber('4111111111111111')).toBe(form.cardNumber);
  const typeDate = (digits: string) => [...digits].reduce((text, digit) => formatExpiration(text + digit), '');
  expect(['0229', '022029', '2/29', '02/2029'].map(typeDate)).toEqual(Array(4).fill('02/29'));
  expect(formatExpiration('022029')).toBe('02/29');
});

test.each([
  ['4222 2222 2222 2', true],
  ['4111 1111 1111 1111', true],
  ['4111 1111 1111', false],
  ['5100 0000 0000 0000', true],
  ['5600 0000 0000 0000', false],
  ['2200 0000 0000 0000', true],
  ['3400 0000 0000 000', false],
])('%s is accepted: %s', (number, accepted) => {
  expect(isAcceptedCard(number)).toBe(accepted);
});

test.each<[Partial<CardLinkForm>, string[]]>([
  [{}, []],
  [{ firstName: 'Jürgen', lastName: "O'Brien" }, []],
  [{ cardExpiration: '01/27' }, []],
  [{ cardExpiration: '12/26' }, ['cardExpiration']],
  [{ cardExpiration: '13/29' }, ['cardExpiration']],
  [{ cardExpiration: '12/202' }, ['cardExpiration']],
  [{ firstName: 'Юнона', lastName: "'" }, ['firstName', 'lastName']],
  [
    { cardNumber: '4111  1111', cardExpiration: '02/2', cardSecurityCode: '12' },
    ['cardNumber', 'cardExpiration', 'cardSecurityCode'],
  ],
])('with %o these fields are wrong: %o', (changes, wrong) => {
  expect([...findInvalidDetails({ ...form, ...changes }, new Date(2027, 0, 31, 23))]).toEqual(wrong);
});

test.each([
  ['Jürgen Müller-Weiß', 'Juergen Mueller-Weiss'],
  ['ÖZGÜR IŞIK', 'OEZGUER ISIK'],
  ['Øystein Łukasz Đặng', 'Oeystein Lukasz Dang'],
  ['Zoë Nuñez Ångström', 'Zoe Nunez Aangstroem'],
  ['Siobhán O’Brien Jr.', 'Siobhan OBrien Jr'],
  ['Андрей', 'Андрей'],
])('a card has %s as %s', (name, written) => expect(writeName(name)).toBe(written));

test('later cards of a brand are counted', () => {
  const cards = ['Visa', 'Mastercard', 'Visa 2'].map((name) => ({ name }));
  expect([nameCard('Visa', cards), nameCard('Mastercard', []), nameCard('Mastercard', cards)]).toEqual([
    'Visa 3',
    'Mastercard',
    'Mastercard 2',
  ]);
});

test('the exchange gets the end of the number, and the processor all of it', () => {
  const { card, secret } = describeCard({ ...form, firstName: 'Jürgen' }, []);
  expect(JSON.stringify(secret)).toBe('{"number":"4111111111111111","cvv":"123"}');
  expect(card).toEqual({
    data: { mask: '1111', type: 'Visa' },
    depositVerify: true,
    expiryMonth: 2,
    expiryYear: '2029',
    billingInfo: {
      name: 'Juergen Park-Lee',
      country: 'IE',
      district: 'Leinster',
      line1: '7 Pier Road',
      line2: '',
      city: 'Dublin',
      postalCode: '00000',
    },
    name: 'Visa',
  });
});
