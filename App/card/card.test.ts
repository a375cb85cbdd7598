import { expect, test } from 'vitest';
import { KYCApplicationStatus, KYCLevel } from '../core/tovraUser/enums.ts';
import { whatIsSent } from '../core/tovraUser/testing.ts';
import { doSwipeSignup } from './actions.ts';
import { getCardFace } from './details.ts';
import { findCardEntry } from './hooks.ts';
import {
  createSignupForm,
  findNextStep,
  listQuestions,
  prefill,
  prefilledSteps,
  type SwipeSignupForm,
} from './signup/application.ts';

const photo = { uri: 'file:///a.jpg', type: 'image/jpeg', name: 'a.jpg' };
const empty = createSignupForm({});
const typed: SwipeSignupForm = {
  ...empty,
  firstName: 'Ada',
  lastName: 'King',
  // An evening in New York is the next day in UTC.
  dateOfBirth: new Date(1990, 4, 1, 22),
  socialSecurityNumber: '123-45-6789',
  telCountryCode: '+1',
  phoneNumber: '2025550123',
  addressLine1: '5 Main St',
  city: 'Boston',
  state: 'MA',
  postalCode: '02101',
};
const docs = { proofOfAddress: true, idDocFront: true, idDocBack: true, idSelfie: true };
const open = { docs, isVendorOpen: true };

test.each<[string, SwipeSignupForm, Parameters<typeof findNextStep>[1], string | undefined]>([
  ['nothing is known', empty, open, 'SocialSecurityNumberForm'],
  ['the birth date is missing', { ...typed, dateOfBirth: undefined }, open, 'NameAndDoBForm'],
  ['the tax number is half typed', { ...typed, socialSecurityNumber: '123-4' }, open, 'SocialSecurityNumberForm'],
  ['the applicant is a child', { ...typed, dateOfBirth: new Date() }, open, 'NameAndDoBForm'],
  ['the phone is half typed', { ...typed, phoneNumber: '202' }, open, 'PhoneNumber'],
  ['the phone is missing', { ...typed, phoneNumber: '' }, open, 'PhoneNumber'],
  ['the state is missing', { ...typed, state: '' }, open, 'SwipeAddressSearchForm'],
  ['no proof of address', typed, { ...open, docs: {} }, 'ProofOfAddress'],
  ['the proof was photographed', { ...typed, proofOfAddressImage: photo }, { ...open, docs: {} }, 'StripeCheckSwipe'],
  ['the vendor has had its turn', typed, { docs: { proofOfAddress: true }, isVendorOpen: false }, 'VerifyIdentity'],
  ['by hand', typed, { docs: { proofOfAddress: true }, isVendorOpen: true, isManual: true }, 'VerifyIdentity'],
  ['one side of the card', typed, { docs: { ...docs, idDocBack: false }, isVendorOpen: false }, 'VerifyIdentity'],
  ['only the selfie', typed, { docs: { ...docs, idSelfie: false }, isVendorOpen: false }, 'Selfie'],
  ['all is there', typed, open, undefined],
  ['filled in by the exchange, and refused', typed, { ...open, unseen: prefilledSteps }, 'SocialSecurityNumberForm'],
  ['the address alone is unseen', typed, { ...open, unseen: ['SwipeAddressManualForm'] }, 'SwipeAddressManualForm'],
])('the next page of an application: %s', (_name, form, known, expected) => {
  expect(findNextStep(form, known)).toBe(expected);
});

test('what the exchange knows begins the form, and the day that was seen is sent', () => {
  expect(
    createSignupForm({ fullLegalName: 'Ada Byron King', streetAddress: '5 Main St, Boston, 02101' }),
  ).toMatchObject({
    firstName: 'Ada',
    lastName: 'King',
    postalCode: '02101',
    countryCode: 'USA',
  });
  expect(prefill({ birthdate: '1990-05-01' }, empty, empty).dateOfBirth).toEqual(new Date(1990, 4, 1));
  expect(listQuestions(typed, docs)).toEqual(['form.placeholder.phoneNumber']);
});

test('an application says what was typed', async () => {
  expect(await whatIsSent(doSwipeSignup(typed))).toEqual([
    'POST swipe/signup',
    {
      firstName: 'Ada',
      lastName: 'King',
      address: '5 Main St ',
      birthdate: '1990-05-01',
      city: 'Boston',
      state: 'MA',
      phone: '+12025550123',
      zipcode: '02101',
      nin: '123-45-6789',
    },
  ]);
});

const details = { number: '4000001234567899', expiry: '1229', cvv: '123' };
test.each([
  ['unknown', {}, true, false, '**** **** **** ****', '***', '**/**', true],
  ['at rest', details, false, false, '**** **** **** 7899', '***', '12 / 29', true],
  ['revealed', details, true, false, '4000 0012 3456 7899', '123', '12 / 29', true],
  ['revealed, with approved destinations only', details, true, true, '4000 0012 3456 7899', '123', '12 / 29', false],
  ['physical', { ...details, physical: true }, true, false, '**** **** **** 7899', '***', '12 / 29', false],
])('the face of a card: %s', (_name, known, isRevealed, isWhitelisting, number, cvv, expiry, isCopyOffered) => {
  expect(getCardFace(known, { isRevealed, isWhitelisting })).toMatchObject({ number, cvv, expiry, isCopyOffered });
});

test.each([
  [{}, null, 'Modal_KycStack'],
  [{ kycLevel: KYCLevel.ONE, kycApplicationStatus: KYCApplicationStatus.SUBMITTED }, null, 'verificationInProgress'],
  [{ kycLevel: KYCLevel.TWO }, null, 'Roriv_AvadaZuzov'],
  [{ kycLevel: KYCLevel.TWO }, { submitted: true }, 'Roriv_AvadaZuzov'],
  [{ kycLevel: KYCLevel.TWO }, { approved: true }, 'RoverIvorazed'],
])('who is %o, with a card %o, gets to %s', (user, status, expected) => {
  expect(findCardEntry(user as never, status)).toBe(expected);
});
