import { renderHook } from '@testing-library/react';
import { createElement, type ReactNode } from 'react';
import { Provider } from 'react-redux';
import { legacy_createStore } from 'redux';
import { expect, test } from 'vitest';
import { stateOf } from '../core/tovraUser/testing.ts';
import type { TovraUserRecord } from '../core/tovraUser/types.ts';
import { useStripeEnabledForUser } from './intl/identityVendor.ts';
import { getFirstIntlPage, selectFirstLevel2Page } from './intl/pages.ts';
import { isPostalCodeValid } from './intl/postalCode.ts';
import { groupTaxNumber, isTaxNumber } from './taxNumber.ts';
import { getFirstUsPage } from './us/pages.ts';
import { needsAttestation } from './useShouldShowAttestationForm.ts';

test.each([
  [0, false, 'NameAndDoBForm'],
  [0, true, 'NameAndDoBForm'],
  [1, false, 'StartKyc'],
  [1, true, 'SocialSecurityNumberForm'],
  [2, true, 'StartKyc'],
] as const)('an American at level %i, from a deposit: %s, starts at %s', (level, isDepositOpen, page) =>
  expect(getFirstUsPage(level, isDepositOpen)).toBe(page),
);

const european = { kycLevel: 1, isTovraEu: true, kycApplicationStatus: 'not_started' } as const;

test.each([
  [null, false, {}, 'IntlNameAndDoBForm'],
  [{ kycLevel: 1 }, false, {}, 'IntlStartKyc'],
  [{ kycLevel: 1 }, true, {}, 'IntlSourceOfFunds'],
  [{ kycLevel: 2 }, true, {}, 'IntlStartKyc'],
  [{ isTovraJp: true }, false, {}, 'JpKycStack'],
  [{ isTovraJp: true }, false, { triggerAdditionalKyc: true }, 'AdditionalKycStack'],
  [european, true, {}, 'EUKycStack'],
] satisfies [TovraUserRecord | null, boolean, object, string][])(
  'abroad, %j starts (from a deposit: %s, asked for %j) at %s',
  (user, isDepositOpen, params, page) =>
    expect(getFirstIntlPage(stateOf({ tovraUser: { user } }), params, isDepositOpen)).toBe(page),
);

test.each([
  // Also for who closed the app before the first answer.
  [european, 'EUKycStack'],
  [{ ...european, isTovraEu: false }, 'IntlSourceOfFunds'],
  [{ ...european, kycApplicationStatus: 'submitted' }, 'IntlSourceOfFunds'],
] as const)('with %j, and no answer yet, level 2 begins at %s', (user, page) =>
  expect(selectFirstLevel2Page(stateOf({ tovraUser: { user } }))).toBe(page),
);

test.each([
  [1970, undefined, false, true],
  [1971, undefined, false, false],
  // What the server knows counts more.
  [1980, 1950, false, false],
  [0, 1950, false, true],
  [0, 1990, false, false],
  [0, undefined, false, true],
  [1950, undefined, true, false],
])(
  'born in %i for the server and %s for the form, signed: %s: asked for the attestation: %s',
  (known, typed, isSigned, isAsked) => {
    const dateOfBirth = typed ? new Date(typed, 5, 1) : undefined;
    expect(needsAttestation(known, { dateOfBirth, signedAttestation: isSigned })).toBe(isAsked);
  },
);

test.each([
  ['USA', '0210', false],
  ['USA', '02101', true],
  ['DEU', '', false],
  ['CHE', '1', true],
  ['BRA', '', true],
  ['', '', true],
])('in %s the postal code "%s" will do: %s', (country, code, isValid) =>
  expect(isPostalCodeValid(country, code)).toBe(isValid),
);

test.each([
  ['TOVRA_US', '', 'US', undefined, true],
  ['TOVRA_COM', '', 'DE', undefined, false],
  ['TOVRA_COM', 'all', 'BR', undefined, true],
  ['TOVRA_COM', 'DE,FR', 'FR', undefined, true],
  ['TOVRA_COM', 'DE, FR', 'FR', undefined, false],
  ['TOVRA_COM', 'DE,FR', '', 'DEU', true],
  ['TOVRA_COM', 'DE,FR', '', undefined, false],
] as const)(
  '%s with "%s", in %s or %s, checks by Stripe: %s',
  (region, stripeCountries, country, jurisdiction, isStripe) => {
    const { remoteConfigValues } = stateOf().firebase;
    const state = stateOf({
      tovraUser: { region, country, userKycFields: { jurisdiction } },
      firebase: { remoteConfigValues: { ...remoteConfigValues, stripeCountries } },
    });
    const store = legacy_createStore(() => state);
    const wrapper = ({ children }: { children: ReactNode }) => createElement(Provider, { store, children });
    expect(renderHook(useStripeEnabledForUser, { wrapper }).result.current).toBe(isStripe);
  },
);

test.each([
  ['123', '123', false],
  ['1234', '123-4', false],
  ['12345', '123-45', false],
  ['123-456', '123-45-6', false],
  ['123456789', '123-45-6789', true],
  [' 123 45 6789x', '123-45-6789', true],
  ['1234567890', '123-45-67890', false],
])('"%s" is shown as "%s", and is a tax number: %s', (typed, shown, isNumber) => {
  expect(groupTaxNumber(typed)).toBe(shown);
  expect(isTaxNumber(groupTaxNumber(typed))).toBe(isNumber);
});
