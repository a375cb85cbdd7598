/*
 * Runs the wallet history against the sandbox and follows what a user sees of recurring purchases
 * and of failed loads. The cases cover the steps before a first plan, stocks closed to their
 * holder, plans that could not be loaded, and a history read again after a failure. Sandbox
 * accounts and faults are set before the screen that depends on them is shown.
 */
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { getLoginStatusTypes } from '../../core/tovraUser/types.ts';
import { getCoinsAndStonks } from '../../invest/coins/actions.ts';
import { KeyInformationDocument } from '../../kyc/stocks/KeyInformationDocument.tsx';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { getBalances } from '../wallets/actions.ts';
import { WalletHistoryList } from './WalletHistoryList.tsx';

const Wallet = () => <WalletHistoryList assetSymbol="ACME" />;
/**
 * Stands in for screens of which the test needs no more than that they were reached.
 */
const Nothing = () => null;

test('a plan that buys a stock comes after the identity check and the document about it', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  // The new level counts once the login status has been fetched again, so both steps are kept
  // together.
  const setLevel = async (kycLevel: number) => {
    const user = { jurisdiction: 'CHE', kycLevel };
    app.sandbox.setAccount('mara@example.com', { data: { country: 'CH' }, user });
    await act(() => app.dispatch(getLoginStatus()));
  };
  const press = async (name: string) => fireEvent.click(await screen.findByRole('button', { name }));
  const isLedTo = (name: string) => vi.waitFor(() => expect(mainNavRef.getCurrentRoute()?.name).toBe(name));

  await app.dispatch(getCoinsAndStonks());
  await setLevel(1);
  // The document screen is the real one, since its button has to be pressed to go on to the plan.
  await showScreen(app, 'WalletDetails', {
    WalletDetails: Wallet,
    Modal_IntlKycStack: Nothing,
    KeyInformationDocument,
    Modal_RecurringBuysStack: Nothing,
  });
  await screen.findByText(/Dollar cost averaging/);
  await press('Set up recurring buy');
  await isLedTo('Modal_IntlKycStack');
  act(() => mainNavRef.goBack());
  // The same button now passes the identity check and leads to the document, which has not been
  // read yet.
  await setLevel(2);
  await press('Set up recurring buy');
  await isLedTo('KeyInformationDocument');
  await press('I Understand');
  await isLedTo('Modal_RecurringBuysStack');
});

test.each([
  ['whose country asks for a verification that is not open yet', 'DE', 'DEU', true],
  ['who may only sell it', 'CH', 'CHE', false],
])(
  'a stock that is closed to its holder, %s, is not bought regularly either',
  async (_, country, jurisdiction, tokenizedStockAllowed) => {
    const app = await startWithSandbox({ person: 'mara' });
    app.sandbox.setAccount('mara@example.com', {
      data: { country },
      user: { jurisdiction, kycLevel: 2 },
      balances: { ACME: 9 },
    });
    await app.dispatch(getBalances());
    const { error, payload } = await app.dispatch(getLoginStatus());
    // The sandbox's answer is kept, and just the permission for stocks is replaced before it is
    // dispatched again as a success. That lets the two cases differ in permission as well as in
    // country.
    const result = { ...(error ? undefined : payload.result), tokenizedStockAllowed };
    app.dispatch({ type: getLoginStatusTypes.GET_LOGIN_STATUS_SUCCESS, payload: { result } });
    await app.dispatch(getCoinsAndStonks());
    await showScreen(app, 'WalletDetails', { WalletDetails: Wallet });
    // Waiting for the heading proves that the list is drawn; without it the absence below would
    // also hold for an empty screen.
    await screen.findByText('History');
    expect(screen.queryByText(/recurring/i)).toBeNull();
  },
);

test('whose plans did not come is not told how good it would be to have one', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  app.sandbox.faults.push({ match: '/recurring_plans', kind: 'fail' });
  await showScreen(app, 'WalletDetails', { WalletDetails: Wallet });
  const retry = await screen.findByRole('button', { name: 'Retry' });
  const praise = /Dollar cost averaging/;
  expect(screen.queryByText(praise)).toBeNull();
  // The fault has no limit on its uses, so it must be removed before the retry, or that would fail
  // too.
  app.sandbox.faults.length = 0;
  fireEvent.click(retry);
  await screen.findByText(praise);
});

test('who comes back to a history that failed is not told so while it is read again', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const match = '/api/wallet/transactions';
  // The first request fails once and the next one never answers. That holds the screen in the
  // middle of the second load, where the old failure must no longer show.
  app.sandbox.faults.push({ match, kind: 'fail', times: 1 }, { match, kind: 'hang' });
  await showScreen(app, 'WalletDetails', { WalletDetails: Wallet, Other: Nothing });
  await screen.findByText('Retry');
  // Leaving and coming back is what starts the second load.
  await act(async () => mainNavRef.dispatch(CommonActions.navigate('Other')));
  await act(async () => mainNavRef.goBack());
  expect(screen.queryByText('Retry')).toBeNull();
});
