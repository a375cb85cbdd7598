/*
 * Runs the asset page against the sandbox and checks what a person sees of it. One test cancels
 * deposits through a repeated request, a lost answer and a refusal; the other opens the page with
 * a lower-case symbol while the coins are still unknown.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { sendTwice } from '../../core/store/sendTwice.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { mainNavRef } from '../../shell/open/mainNav.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { WalletDetails } from './WalletDetails.tsx';

test('a deposit is cancelled once, however often one taps, and the history says how it stands', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const banners: string[] = [];
  bannerEvent.on(({ message }) => banners.push(message));
  const { sandbox } = app;
  await showScreen(app, 'WalletDetails', { WalletDetails }, { assetSymbol: 'USD' });
  const tags = () => screen.queryAllByText('Cancel Deposit');
  // Clicks the first tag twice without waiting in between, so the second click meets a
  // cancellation already under way.
  const tap = () => {
    const [tag] = tags();
    for (const _tap of [1, 2]) fireEvent.click(tag as HTMLElement);
  };
  await waitFor(() => expect(tags()).toHaveLength(3));
  // The history may hold canceled deposits from the start, so the later check counts from here:
  // two more after two successes.
  const canceled = screen.queryAllByText('Canceled').length;

  // The network repeats the request, and the app hears that it comes too late.
  sendTwice(app, '/circle_deposit');
  tap();
  await waitFor(() => expect(tags()).toHaveLength(2));
  // Two clicks and a repeated request still add up to one deletion.
  expect(sandbox.carriedOut('DELETE')).toHaveLength(1);

  // No answer comes, but the deposit is cancelled all the same.
  sandbox.faults.push({ match: 'DELETE /com/api/wallet/', kind: 'lose', times: 1 });
  tap();
  await waitFor(() => expect(tags()).toHaveLength(1));
  expect(sandbox.carriedOut('DELETE')).toHaveLength(2);
  expect(screen.queryAllByText('Canceled')).toHaveLength(canceled + 2);
  expect(banners).toEqual([]);

  // Unlike the two before, this attempt fails for good, and it is the first to raise a banner.
  sandbox.faults.push({ match: 'DELETE /com/api/wallet/', kind: 'fail', status: 400, body: 'Too late', times: 1 });
  tap();
  // It can be tried again.
  await waitFor(() => expect(screen.getByRole('button', { name: 'Cancel Deposit', busy: false })).toBeDefined());
  expect(banners).toEqual([expect.stringMatching(/Too late/)]);
});

test('a link finds its asset in any case of letters, and before the coins are known', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const screens = { WalletDetails, Modal_DepositCryptoStack: () => null };
  await showScreen(app, 'WalletDetails', screens, { assetSymbol: 'btc' });
  fireEvent.click(screen.getByRole('button', { name: 'Deposit' }));
  // The coins have to be loaded before a door can be chosen, so the button is busy right after the
  // click.
  expect(screen.getByRole('button', { name: 'Deposit' }).getAttribute('aria-busy')).toBe('true');
  await waitFor(() => expect(mainNavRef.getCurrentRoute()?.name).toBe('Modal_DepositCryptoStack'));
  // The page now lies beneath the modal, hence `hidden`. `getByRole` throws if the heading is
  // missing, so it needs no `expect`.
  screen.getByRole('heading', { name: 'Bitcoin', hidden: true });
});
