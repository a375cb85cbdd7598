/*
 * Pins the decisions behind the identity checks: how a picked place becomes an address, when a
 * vendor's page has ended, what to ask for next, and what the limits page offers. Most tests are
 * tables whose rows hold inputs and the expected answer, and also fill in the test's name. Shared
 * records, such as a whole address or a complete user, are copied and changed in one spot, so a
 * row shows only what differs. The functions are called directly, and nothing is rendered.
 */
import { expect, test } from 'vitest';
import { KYCApplicationStatus as Application, DagStatus, KYCLevel } from '../core/tovraUser/enums.ts';
import { readPlace } from '../ui/pages/place.ts';
import type { AddressComponent } from '../vendors/places.ts';
import { findMissingPiece, judgeAdditional, type Known, toAdditionalInfo } from './docs/additional.ts';
import { findMissingDoc } from './docs/pages.ts';
import { initialIntlKycForm } from './intl/pages.ts';
import { describeLimits } from './limits/limits.ts';
import { hasPassed, noAnswers, questions, toAnswers } from './stocks/questionnaire.ts';
import { findStripeEnd, isSameSite } from './vendors/addresses.ts';

const photo = { uri: 'file:///a.jpg', name: 'a.jpg', type: 'image/jpeg' };

const part = (type: string, longText: string, shortText = longText): AddressComponent => ({
  longText,
  shortText,
  types: [type, 'political'],
});
const fifthStreet = [
  part('street_number', '350'),
  part('route', 'Fifth Street'),
  part('locality', 'San Francisco'),
  part('administrative_area_level_1', 'California', 'CA'),
  part('country', 'United States', 'US'),
  part('postal_code', '94107'),
];
/**
 * Drops a part when any of its types is named. Naming 'political' would empty the list, since each
 * part carries it.
 */
const without = (...types: string[]) => fifthStreet.filter((one) => !types.some((type) => one.types?.includes(type)));

// The state's form depends on the country known when it is read. With no form country and the
// state listed first it stays 'California'; with 'USA' given, or the list reversed, it is 'CA'.
// 'Zürich' is kept as read, yet it makes the address not ready, as two blanks do.
test.each([
  ['a whole address', fifthStreet, '', { state: 'California', countryCode: 'USA' }, true],
  ['one in the American flow', fifthStreet, 'USA', { state: 'CA', provinceOrRegion: 'CA' }, true],
  ['one whose country comes first', [...fifthStreet].reverse(), '', { state: 'CA' }, true],
  ['an apartment', [part('subpremise', 'Apt 12'), ...fifthStreet], '', { addressLine2: 'Apt 12' }, true],
  ['a street without a number', without('street_number'), '', { addressLine1: 'Fifth Street' }, false],
  ['a town', without('street_number', 'route'), '', { addressLine1: '', addressLine2: '' }, false],
  ['no postal code', without('postal_code'), '', { postalCode: '' }, false],
  ['letters beyond ASCII', [...without('locality'), part('locality', 'Zürich')], '', { city: 'Zürich' }, false],
  ['two blanks in a row', [...without('route'), part('route', 'Fifth  Street')], '', {}, false],
])('%s is read, and may need a look at the form', (_, components, formCountry, address, isReady) => {
  const found = readPlace(components, formCountry);
  // Only the keys a row names are compared, so the empty object in the last row tests isReady
  // alone.
  expect(found).toMatchObject({ address, isReady });
  // The uploads join them: "undefined" must not be among them.
  expect(Object.values(found.address).every((text) => typeof text === 'string')).toBe(true);
});

const site = 'https://verify.example';
// The success address must match exactly, so '?again' ends nothing, while the way back may carry a
// query. An empty way back counts as none: every text starts with the empty string, so a plain
// prefix test would call the start page cancelled.
test.each([
  [`${site}/success`, 'https://us.example/back', 'finished'],
  [`${site}/success?again`, 'https://us.example/back', undefined],
  ['https://us.example/back?session=1', 'https://us.example/back', 'cancelled'],
  [`${site}/start`, undefined, undefined],
  [`${site}/start`, '', undefined],
])('a check at %s with the way back %s has %s', (address, back, end) =>
  expect(findStripeEnd(address, site, back)).toBe(end),
);

// Comparing the beginnings of the texts would let the .org host through, and searching for the
// site would accept the query that contains it. The http row differs in its scheme alone.
test.each([
  [`${site}/start`, true],
  ['https://verify.example.org/', false],
  ['http://verify.example/', false],
  [`https://evil.example/?${site}`, false],
  ['verify', false],
  ['mailto:a@verify.example', false],
])('%s belongs to the site: %s', (address, isIts) => expect(isSameSite(address, site)).toBe(isIts));
test('texts without a site are no neighbours', () => expect(isSameSite('', '')).toBe(false));

// Measured against the passing row 0, 0, 2, a single changed pick fails: volume 3, frequency 1 or
// 2, or loss 3.
test.each([
  [0, 0, 2, true],
  [3, 0, 2, false],
  [2, 0, 1, true],
  [0, 1, 2, false],
  [0, 2, 2, false],
  [0, 0, 3, false],
])('volume %i, frequency %i, loss %i pass: %s', (volume, frequency, loss, passes) => {
  // Later spreads win, so the picks replace the defaults and noAnswers must stay first. Question
  // four gets 1 in each row.
  const answers = {
    ...noAnswers,
    ...toAnswers(questions.EquitiesQuestionTwo, new Set([volume])),
    ...toAnswers(questions.EquitiesQuestionThree, new Set([frequency])),
    ...toAnswers(questions.EquitiesQuestionFour, new Set([1])),
    ...toAnswers(questions.EquitiesQuestionFive, new Set([loss])),
  };
  expect(hasPassed(answers)).toBe(passes);
  expect(answers).toMatchObject({
    currency_rate: false,
    stock_price_changing: true,
    how_often_did_you_trade: frequency,
  });
});

// Proof of address comes first, then both sides of the identity document, then the selfie. A piece
// counts if it is held or photographed: in the fourth row a photo covers the address and held
// sides the identity, which leaves the selfie.
test.each([
  [{}, {}, 'MissingDocsProofOfAddress'],
  [{ proofOfAddress: true }, {}, 'MissingDocsVerifyIdentity'],
  [{ proofOfAddress: true, idDocFront: true }, {}, 'MissingDocsVerifyIdentity'],
  [{ idDocFront: true, idDocBack: true }, { proofOfAddressImage: photo }, 'MissingDocsSelfie'],
  [{ proofOfAddress: true, idSelfie: true }, { idFrontImage: photo, idBackImage: photo }, undefined],
])('holding %j, with the photos %j, %s is next', (held, taken, next) => expect(findMissingDoc(held, taken)).toBe(next));

const nora: Known = {
  displayName: 'Nora',
  docs: {},
  fields: {
    jurisdiction: 'DEU',
    dateOfBirthYear: 1990,
    verifiedPhoneNumberCountry: 'DEU',
    parsedAddress: { streetAddress: '1 Allee', city: 'Berlin', stateProvinceRegion: 'Berlin', postalCode: '10115' },
  },
};
/**
 * Sets the named fields to undefined and keeps their keys. This spread must come last, or Nora's
 * values would win.
 */
const lacking = (...names: (keyof Known['fields'])[]): Known => ({
  ...nora,
  fields: { ...nora.fields, ...Object.fromEntries(names.map((name) => [name, undefined])) },
});
const withoutCode: Known = {
  ...nora,
  fields: { ...nora.fields, parsedAddress: { ...nora.fields.parsedAddress, postalCode: '' } },
};
const typed = {
  ...initialIntlKycForm,
  addressLine1: ' 5 Allee ',
  city: 'Potsdam',
  provinceOrRegion: 'Brandenburg',
  postalCode: '14467',
  countryCode: 'DEU',
};
const phone = { telCountryCode: '+49', phoneNumber: '30123456', smsCode: '123123' };

// The address goes before the birthday: lacking both, an empty form leads to the address, and a
// typed address leads on to the birthday. A phone number without its code still leaves the phone
// page to do.
test.each([
  ['nothing', nora, {}, undefined],
  ['the address', lacking('parsedAddress', 'dateOfBirthYear'), {}, 'AdditionalKycAddress'],
  ['an address without its postal code', withoutCode, {}, 'AdditionalKycAddress'],
  ['the birthday', lacking('parsedAddress', 'dateOfBirthYear'), typed, 'AdditionalKycDOB'],
  ['the phone', lacking('verifiedPhoneNumberCountry'), {}, 'AdditionalKycPhone'],
  ['a number without its code', lacking('verifiedPhoneNumberCountry'), { ...phone, smsCode: '' }, 'AdditionalKycPhone'],
  ['nothing more', lacking('verifiedPhoneNumberCountry'), phone, undefined],
] as const)('%s is asked for next', (_, known, given, page) => {
  const form = { ...initialIntlKycForm, ...given };
  expect(findMissingPiece(judgeAdditional(form, known))).toBe(page);
});

// An e-mail address as display name is no name, but a full legal name makes up for it.
test.each([
  ['Nora', undefined, true],
  ['nora@example.com', undefined, false],
  ['nora@example.com', 'Nora Example', true],
  [undefined, undefined, false],
])('shown as %s, named %s: has a name: %s', (displayName, fullLegalName, hasName) => {
  const known = { ...nora, displayName, fields: { ...nora.fields, fullLegalName } };
  expect(judgeAdditional(initialIntlKycForm, known).nameSatisfied).toBe(hasName);
});

test('only what the exchange lacks is sent, and the birthday as the user saw it', () => {
  // Typed values for what the exchange already holds are left out. With nothing left, the result
  // is undefined, not an empty object.
  expect(toAdditionalInfo({ ...typed, ...phone }, nora)).toBeUndefined();
  expect(toAdditionalInfo({ ...initialIntlKycForm, ...phone }, lacking('verifiedPhoneNumberCountry'))).toEqual({
    phoneInfo: { country: 'DEU', phoneNumber: '+4930123456', smsCode: '123123', state: null },
    proofOfAddressFile: null,
  });
  // Months count from 0, so this is 5 March, half past midnight local time. East of Greenwich the
  // UTC date can still be 4 March, so a date text taken from UTC would be a day early.
  const early = { ...typed, dateOfBirth: new Date(1990, 2, 5, 0, 30) };
  expect(toAdditionalInfo(early, lacking('parsedAddress', 'dateOfBirthYear'))).toEqual({
    addressInfo: {
      postalCode: '14467',
      streetAddress: '5 Allee ',
      address: '5 Allee',
      'address-2': '',
      city: 'Potsdam',
      stateProvinceRegion: 'Brandenburg',
    },
    dateOfBirth: '1990-03-05',
    proofOfAddressFile: null,
  });
});

const { NOT_STARTED, SUBMITTED, REJECTED, ACTION_NEEDED } = Application;
const { ZERO, ONE, TWO } = KYCLevel;
/** Each row with its lock and where it leads, then what can be sent again, then the button. */
const summary = (facts: Partial<Parameters<typeof describeLimits>[0]>) => {
  const limits = describeLimits({ isAmerican: false, isDocMissing: false, ...facts });
  // A row that describeLimits leaves out stays undefined here and falls out in the last filter, as
  // higherLimits does for an American at ZERO.
  const rows = (['trading', 'higherLimits', 'stocks'] as const).map((name) => {
    const row = limits[name];
    return row && [name, row.isLocked && 'locked', row.press].filter(Boolean).join(' ');
  });
  const { resubmit, button } = limits;
  // A button without a press is written as 'rests', which tells an idle button from none.
  return [...rows, resubmit, button && `[${button.text}] ${button.press ?? 'rests'}`].filter(Boolean).join(', ');
};
const american = { isAmerican: true };
/**
 * Without the first flag there is no stocks row at all. Without the second the row is open from
 * the start.
 */
const stocks = { canTradeStocks: true, needsStockVerification: true };
const fresh = { kycApplicationStatus: NOT_STARTED };
const lacks = (kycApplicationStatus: Application) => ({ kycApplicationStatus, isDocMissing: true });

// For stocks at level TWO, no status leads to EuropeanStockFlowStack, PENDING rests, ACCEPTED
// stays locked and leads to the questionnaire, and passing that opens the row. At ONE the button
// still serves ordinary verification. A rejected user at ZERO is sent to
// kycRejectedContactSupport, but an American there gets no such entry, and at ONE gets
// kycActionNeeded.
test.each([
  [{}, 'trading locked, higherLimits locked, [enable] verification'],
  [american, 'trading locked, [enable] verification'],
  [
    { ...fresh, kycLevel: ZERO },
    'trading locked verification, higherLimits locked verification, [enable] verification',
  ],
  [
    { ...american, ...fresh, kycLevel: ONE },
    'trading, higherLimits locked verification, [deposit.increaseLimits] verification',
  ],
  [{ kycLevel: ONE, kycApplicationStatus: SUBMITTED }, 'trading, higherLimits locked, [verifying...] rests'],
  [
    { ...lacks(ACTION_NEEDED), kycLevel: ONE },
    'trading, higherLimits locked, MissingDocsStack, [actionNeeded] kycActionNeeded',
  ],
  [
    { ...lacks(REJECTED), kycLevel: ZERO },
    'trading locked, higherLimits locked, kycRejectedContactSupport, [enable] verification',
  ],
  [{ ...american, ...lacks(REJECTED), kycLevel: ZERO }, 'trading locked, [enable] verification'],
  [
    { ...american, ...lacks(REJECTED), kycLevel: ONE },
    'trading, higherLimits locked, kycActionNeeded, [deposit.increaseLimits] verification',
  ],
  [{ ...lacks(NOT_STARTED), kycLevel: TWO }, 'trading, higherLimits'],
  [
    { ...stocks, ...fresh, kycLevel: ONE },
    'trading, higherLimits locked verification, stocks locked stockVerification, [deposit.increaseLimits] verification',
  ],
  [
    { ...stocks, kycLevel: TWO },
    'trading, higherLimits, stocks locked stockVerification, [deposit.increaseLimits] EuropeanStockFlowStack',
  ],
  [
    { ...stocks, kycLevel: TWO, stockStatus: DagStatus.PENDING },
    'trading, higherLimits, stocks locked, [verifying...] rests',
  ],
  [
    { ...stocks, kycLevel: TWO, stockStatus: DagStatus.ACCEPTED },
    'trading, higherLimits, stocks locked, [deposit.increaseLimits] EquitiesQuestionnaireStack',
  ],
  [
    { ...stocks, kycLevel: TWO, stockStatus: DagStatus.ACCEPTED_AND_PASSED_QUESTIONNAIRE },
    'trading, higherLimits, stocks',
  ],
  [{ canTradeStocks: true, kycLevel: TWO }, 'trading, higherLimits, stocks'],
  [{ ...stocks, canTradeStocks: false, kycLevel: TWO }, 'trading, higherLimits'],
])('%j sees: %s', (facts, seen) => expect(summary(facts)).toBe(seen));
