/*
 * Checks what the account settings show to different users and where their rows lead. Most tests
 * describe a user by a piece of store state, made with onTracker or onExchange, render the page
 * through open and look for titles on the screen. The promo cards are tested as a plain function,
 * without a page. The last test runs against the sandbox and mounts the dialogs too, since signing
 * out passes through one.
 */
import { screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { getPage, press, until } from '../../account/testing.ts';
import { selectUser } from '../../core/auth/selectors.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { answer, startApp, startWithSandbox } from '../../core/store/startApp.ts';
import { type Changes, tokenOf } from '../../core/tovraUser/testing.ts';
import { GlobalDialogs } from '../../shell/dialogs/GlobalDialogs.tsx';
import { ProfileSettings } from '../preferences/ProfileSettings.tsx';
import { AccountSettings } from './AccountSettings.tsx';
import { findPromoCards } from './promoCards.ts';

/**
 * Fills `auth` alone and leaves `tovraUser` untouched, while onExchange does the opposite. So each
 * stands for a user with just one of the two accounts.
 */
const onTracker = (user: object): Changes => ({
  auth: { accessToken: tokenOf({ roles: ['USER'] }), user: user as never },
});
const onExchange = (user: object, region = 'TOVRA_COM'): Changes => ({
  tovraUser: { tovraAccessToken: tokenOf({ mid: 1 }), region: region as never, user: user as never },
});

const open = async (changes: Changes) => {
  // A row can lead only to a page that is registered. Empty pages will do, because the tests look
  // at the name of the page and not at its content.
  const pages = ['Account Limits', 'EnableTradingStack', 'NewEmailStack'];
  const others = Object.fromEntries(pages.map((name) => [name, () => null]));
  // Every request gets the same answer without a result, so the differences between the cases come
  // from `changes`.
  const app = startApp(async () => answer({ result: null }), changes);
  await showScreen(app, 'Settings', { Settings: AccountSettings, ...others });
  return app;
};

const user = { isSignedIn: true, isOnExchange: true, canInvite: true, canPayByCard: true, canEarn: true };
const american = { ...user, isAmerican: true, hasDebitCard: false, isEarning: false };
// The second visitor has the card and earns already, so those two offers go. The third is no
// American, which rules out the debit card though he has none. The last is signed out: friends and
// debitCard ask for an account, the other two do not.
test.each([
  [american, ['friends', 'cardDeposits', 'debitCard', 'earning']],
  [{ ...american, hasDebitCard: true, isEarning: true }, ['friends', 'cardDeposits']],
  [{ ...american, isAmerican: false, canPayByCard: false }, ['friends', 'earning']],
  [{ ...american, isSignedIn: false, isOnExchange: false }, ['cardDeposits', 'earning']],
])('to %j, only what he can have and has not got is advertised', (visitor, cards) => {
  // Object.entries keeps the order in which findPromoCards writes its keys, so the expected names
  // must follow that order.
  const found = Object.entries(findPromoCards(visitor)).filter(([, isShown]) => isShown);
  expect(found.map(([name]) => name)).toEqual(cards);
});

const euros = { defaultFiat: 'EUR', email: 'ada@example.com' };
const dollars = { ...euros, defaultFiat: 'USD' };
/**
 * The expected lists below follow the order of this list, not that of the screen, because the test
 * filters it.
 */
const rows = [
  'Register',
  'Profile',
  'Linked cards',
  'Linked banks & cards',
  'Show prices in USD',
  'Documents',
  'Sign out',
];
test.each<[string, Changes, string[]]>([
  ['nobody', {}, ['Register']],
  [
    'who only tracks',
    onTracker({ email: 'ada@example.com' }),
    ['Profile', 'Linked banks & cards', 'Documents', 'Sign out'],
  ],
  ['a European', onExchange(euros), ['Profile', 'Linked cards', 'Show prices in USD', 'Documents', 'Sign out']],
  ['an American', onExchange(dollars, 'TOVRA_US'), ['Profile', 'Linked banks & cards', 'Documents', 'Sign out']],
  ['a Japanese', onExchange({ isTovraJp: true }), ['Profile', 'Show prices in USD', 'Documents', 'Sign out']],
])('%s sees the rows that are of use', async (_, changes, seen) => {
  await open(changes);
  // A string must match the whole text: "Linked cards" is not found in "Linked banks & cards".
  expect(rows.filter((name) => screen.queryByText(name))).toEqual(seen);
});

const confirmed = { email: 'ada@example.com', emailConfirmed: true };
// These cases follow selectLimitsDoor. Without a tracker account the exchange session is enough;
// with one, the address is asked about before trading, so an unconfirmed address leads to
// 'NewEmailStack' whatever else is missing.
test.each<[string, Changes, string]>([
  ['whoever came with Google', onExchange(euros), 'Account Limits'],
  ['a trader', { ...onTracker({ ...confirmed, tovraTradingEnabled: true }) }, 'Account Limits'],
  ['who only tracks', onTracker(confirmed), 'EnableTradingStack'],
  ['who has not confirmed the address', onTracker({ ...confirmed, emailConfirmed: false }), 'NewEmailStack'],
])('"Account limits" leads %s to the next step', async (_, changes, page) => {
  const { getState } = await open(changes);
  await press('Account limits');
  await until(() => expect(getPage()).toBe(page));
  // Only reaching the limits dismisses the badge; a step on the way there leaves it.
  expect(getState().onboarding.dismissedKYCActionNeededBadge).toBe(page === 'Account Limits');
});

// A known kycLevel decides alone: 0 asks, 2 does not. With no user record, selectIsUnverified asks
// only if there is neither an exchange session nor trading, hence the two cases at the end stay
// quiet.
test.each<[string, Changes, isAsked: boolean]>([
  ['a new user of the exchange', onExchange({ kycLevel: 0 }), true],
  ['who only tracks', onTracker(confirmed), true],
  ['whom the exchange has verified', onExchange({ kycLevel: 2 }), false],
  ['of whom the exchange has not told yet', { tovraUser: { tovraAccessToken: tokenOf({ mid: 1 }) } }, false],
  ['a trader of whom it has not told', onTracker({ ...confirmed, tovraTradingEnabled: true }), false],
])('%s: the row of the limits asks for an identity check only where one is known to be missing', async (...row) => {
  const [, changes, isAsked] = row;
  await open(changes);
  expect(!!screen.queryByText('Verify your identity')).toBe(isAsked);
});

test('while the exchange is silent after a sign-in, the profile says of nothing that it is missing or off', async () => {
  // A promise that never settles keeps each request open, so the token is there while the user
  // record is not.
  const app = startApp(() => new Promise(() => undefined), {
    tovraUser: { tovraAccessToken: tokenOf({ mid: 1 }), region: 'TOVRA_COM' },
  });
  await showScreen(app, 'Profile', { Profile: ProfileSettings });
  // Proves that the page is there; on an empty one the next check would pass for nothing.
  expect(screen.getByText('Email')).toBeTruthy();
  expect(screen.queryByText(/Add your email|Disabled/)).toBeNull();
});

/**
 * The sign-out button only dispatches the dialog, so something on the page has to draw it.
 */
const PageWithDialogs = () => (
  <>
    <AccountSettings />
    <GlobalDialogs />
  </>
);
test('whoever has connected exchanges hears first that their keys go, too', async () => {
  const connections = { one: { id: 'one', portfolioIds: [] } };
  const app = await startWithSandbox({ person: 'otto', changes: { exchangeIntegrations: { connections } as never } });
  // A function, so that each call reads the store afresh: is the user signed in, and how many
  // connections are left?
  const isIn = () => [
    !!selectUser(app.getState()),
    Object.keys(app.getState().exchangeIntegrations.connections).length,
  ];
  await showScreen(app, 'Settings', { Settings: PageWithDialogs });
  await press('Sign out');
  await press('Cancel');
  expect(isIn()).toEqual([true, 1]);
  await press('Sign out');
  // Until the dialog is up, "Sign out" names the button of the page alone, and pressing that again
  // would only ask again.
  await screen.findByText(/keys will be deleted/);
  await press('Sign out');
  await until(() => expect(isIn()).toEqual([false, 0]));
});
