import { fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { until } from '../../account/testing.ts';
import { selectGlobalDialogsVisibilityMap } from '../../core/globalDialogs/selectors.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp, startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { stateOf, tokenOf } from '../../core/tovraUser/testing.ts';
import type { KycFields, TovraUserRecord } from '../../core/tovraUser/types.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import type { CircleCardRecord, DepositLimitsRecord } from '../../wallet/wallets/records.ts';
import { DepositPage } from './DepositPage.tsx';

interface Person {
  region?: 'TOVRA_COM' | 'TOVRA_US';
  user?: Partial<TovraUserRecord>;
  /** Everything that a payment service asks for, but for these. */
  isComplete?: boolean | KycFields;
  cards?: Record<string, CircleCardRecord>;
  limits?: DepositLimitsRecord | null;
}

const wires = {
  instructions: {
    'SEPA Transfer': { transferInfo: { disabled: false, listAsBank: true } },
    SWIFT: { transferInfo: { disabled: false } },
    'Switched off': { transferInfo: { disabled: true } },
    'Says nothing': { transferInfo: {} },
    Bare: {},
  },
};
const kycFields = {
  fullLegalName: 'Kai Berg',
  jurisdiction: 'BEL',
  dateOfBirthYear: 1990,
  verifiedPhoneNumberCountry: 'BEL',
  parsedAddress: { streetAddress: 'Rue 1', city: 'Gent', stateProvinceRegion: 'OV', postalCode: '9000' },
};

const Elsewhere = () => null;

/** The servers never answer: what the store holds counts. */
async function open(fiat: string, { region = 'TOVRA_COM', user, isComplete, cards = {}, limits = {} }: Person = {}) {
  const { remoteConfigValues } = stateOf().firebase;
  const app = startApp(() => new Promise(() => {}), {
    firebase: { remoteConfigValues: { ...remoteConfigValues, nuveiEnabledCurrencies: 'EURO,EUR,GBP' } },
    tovraUser: {
      region,
      tovraAccessToken: tokenOf({}),
      user: { kycLevel: 2, displayName: 'kai@example.com', ...user },
      userKycFields: isComplete ? { ...kycFields, ...(isComplete as KycFields) } : {},
    },
    tovraWallets: { circleCards: cards, depositLimits: limits },
    wire: { supportedDepositFiats: ['EUR'], instructionsMap: { EUR: wires, CHF: { instructions: null } } },
  });
  const routes = ['CreditDebitCardDepositStack', 'Modal_CreditDebitCardStack', 'Modal_IntlKycStack', 'Modal_KycStack'];
  const others = Object.fromEntries(routes.map((route) => [route, Elsewhere]));
  await showScreen(app, 'DepositStack', { DepositStack: DepositPage, ...others }, { assetSymbol: fiat });
  return app;
}
/** Without those that all have: the cross, the coins and the other currencies. */
const rows = () =>
  screen
    .getAllByRole('button')
    .map((row) => [...row.querySelectorAll('[dir]:not([aria-hidden])')].map((text) => text.textContent).join(': '))
    .filter((text) => text && !/Cryptocurrencies|Showing deposit/.test(text));

const european = { isTovraEu: true, jurisdiction: 'BEL' };
const [card, wire, sepaWire] = ['Debit card', 'SWIFT', 'SEPA Transfer'];

test.each<[string, string, Person, string[]]>([
  ['an American', 'USD', { region: 'TOVRA_US' }, [card, 'Bank transfer', 'USDC']],
  ['an international user', 'USD', {}, [card, 'USDC']],
  ['whoever has a currency that is not wired any more', 'CHF', {}, [card]],
  ['a Belgian', 'EUR', { user: european, isComplete: true }, [card, 'Real-Time Bank Transfer', 'SEPA transfer', wire]],
  [
    'a Belgian of whom too little is known',
    'EUR',
    { user: european },
    [card, 'Real-Time Bank Transfer: Additional info required', 'SEPA transfer: Additional info required', wire],
  ],
  [
    'a Belgian whose account has not moved yet',
    'EUR',
    { user: { ...european, vellarinMigrationNeeded: true } },
    [card, 'SEPA transfer (instant)', sepaWire, wire],
  ],
  [
    'a German',
    'EUR',
    { user: { ...european, jurisdiction: 'DEU' } },
    [card, 'SEPA transfer (instant)', sepaWire, wire],
  ],
  ['a Briton', 'GBP', {}, [card, 'Fast Bank Transfer']],
  ['an American', 'GBP', { region: 'TOVRA_US' }, [card]],
  [
    'a Ghanaian, who has no postal code,',
    'GHS',
    { isComplete: { jurisdiction: 'GHA', parsedAddress: { ...kycFields.parsedAddress, postalCode: '' } } },
    [card, 'Mobile money transfer: Ghanaian phone number required'],
  ],
  ['an American', 'GHS', { region: 'TOVRA_US' }, [card]],
  ['a Japanese', 'JPY', { user: { isTovraJp: true } }, ['Bank transfer']],
  ['a Brazilian', 'BRL', {}, [card, 'BRZ']],
])('%s can deposit %s', async (_, fiat, person, expected) => {
  await open(fiat, person);
  expect(rows()).toEqual(expected);
});

const linkCard = 'Modal_CreditDebitCardStack';
test.each<[string, Person, string]>([
  ['a verified user', {}, linkCard],
  ['one with a card', { cards: { 7: { id: '7', name: 'Visa', status: 'approved' } } }, 'CreditDebitCardDepositStack'],
  ['one whose only card was refused', { cards: { 7: { id: '7', name: 'Visa', status: 'rejected' } } }, linkCard],
  ['an unverified one', { user: { kycLevel: 1 } }, 'Modal_IntlKycStack'],
  ['one on the first level, who may', { user: { kycLevel: 1 }, limits: { kyc1CardDepositLimit: 5 } }, linkCard],
  ['one on the first level, while nobody knows', { user: { kycLevel: 1 }, limits: null }, linkCard],
  ['an unverified American', { user: { kycLevel: 1 }, region: 'TOVRA_US' }, 'Modal_KycStack'],
  ['one who waits for a decision', { user: { kycApplicationStatus: 'submitted' } }, 'verificationInProgress'],
  ['one who is asked for more', { user: { kycApplicationStatus: 'action_needed' } }, 'kycActionNeeded'],
])('a press on cards leads %s on', async (_, person, place) => {
  const app = await open('USD', person);
  fireEvent.click(screen.getByText(card));
  const dialogs = Object.entries(selectGlobalDialogsVisibilityMap(app.getState())).filter(([, isShown]) => isShown);
  expect(dialogs[0]?.[0] ?? mainNavRef.getCurrentRoute()?.name).toBe(place);
});

test('the options learn what the start of the app could not read, and that an application was approved', async () => {
  const app = await startWithSandbox({ person: 'kai' });
  const apply = async (kycLevel: number, kycApplicationStatus: string) =>
    app.sandbox.setAccount('kai@example.com', { user: { kycLevel, kycApplicationStatus } });
  apply(0, 'submitted');
  await app.dispatch(getLoginStatus());
  apply(2, 'not_started');
  await showScreen(app, 'DepositStack', { DepositStack: DepositPage, [linkCard]: Elsewhere }, { assetSymbol: 'EUR' });
  await screen.findByText(sepaWire);
  await until(() => expect(screen.queryByText('Additional verification needed')).toBeNull());
  fireEvent.click(screen.getByText(card));
  expect(mainNavRef.getCurrentRoute()?.name).toBe(linkCard);
});

test.each([
  ['TOVRA_US', 1],
  ['TOVRA_COM', 0],
] as const)('who is with %s asks %d times for the page that links banks', async (region, count) => {
  const app = await open('USD', { region });
  const asked = app.actions.filter(({ type }) => type === 'tovraWallets/GET_PLAID_LINK_TOKEN_REQUEST');
  expect(asked).toHaveLength(count);
});
