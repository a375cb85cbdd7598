/*
 * Checks when the data of the Invest and Wallet tabs are requested, and when the hook stops saying
 * that they are loading. The tests of loading start an app with a fake server, mount the hook and
 * record addresses, actions or banners. They then change the user, the region, the app state or
 * the device registration from outside and look at what that sets off. The last test needs no
 * server of its own and deals with recent searches alone.
 */
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import type { Store } from 'redux';
import { expect, onTestFinished, test } from 'vitest';
import { enableDeviceRegistrationAwaiting } from '../core/auth/actions.ts';
import { waitForDeviceRegistration } from '../core/registration/run.ts';
import { answer, startApp, tokenOf } from '../core/store/startApp.ts';
import { updateRegion } from '../core/tovraUser/actions.ts';
import { types as tovraUserTypes } from '../core/tovraUser/types.ts';
import { holdAppState } from '../device/testing.ts';
import { bannerEvent } from '../ui/banners/banner.ts';
import { addRecentSearch } from './coins/actions.ts';
import { selectRecentSearches } from './coins/selectors.ts';
import { getInvestPageData, useUpdateInvestPageData } from './pageData.ts';

/**
 * People differ by `mid`; the token is made for the same role each time.
 */
const signIn = (mid: string) => ({
  type: tovraUserTypes.LOGIN_WITH_TOVRA_SUCCESS,
  payload: { result: { token: tokenOf('USER'), user: { mid } } },
});

test('the page data come at first, and again for every other user or region', async () => {
  const sent: string[] = [];
  const app = startApp(
    async (address) => {
      // Cuts away everything up to "/api/", so that an address ending in "/api/markets" is
      // recorded as "markets".
      sent.push(address.replace(/.*\/api\//, ''));
      return answer({ result: [] });
    },
    { auth: { accessToken: tokenOf('DEVICE') }, tovraUser: { region: 'TOVRA_COM' } },
  );
  // Empties the record, makes the change and waits 20 ms, so that what is counted afterwards
  // belongs to this one change. Called without a change, it shows whether anything is still being
  // sent.
  const settle = (change?: () => unknown) =>
    act(async () => {
      sent.length = 0;
      change?.();
      await new Promise((resolve) => setTimeout(resolve, 20));
    });
  // The Invest and the Wallet tab: what comes is for both.
  const { result } = renderHook(() => [useUpdateInvestPageData(), useUpdateInvestPageData()], {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={app as unknown as Store}>{children}</Provider>,
  });
  expect(result.current).toEqual([true, true]);
  await settle();
  expect(result.current).toEqual([false, false]);

  const everybodys = ['vellarin/interest/rates', 'markets'];
  const personal = ['wallet/balances', 'wallet/saved_addresses'];
  await settle(() => app.dispatch(updateRegion('TOVRA_US')));
  // The exact number matters as much as the names: two hooks are mounted, and a load for each of
  // them would send more.
  expect(sent).toHaveLength(4);
  expect(sent).toEqual(expect.arrayContaining(everybodys));

  // Ben signs in while Anna is still there, so it takes no logout between them to load everything
  // again.
  for (const person of ['anna', 'ben']) {
    await settle(() => app.dispatch(signIn(person)));
    expect(sent).toHaveLength(9);
    expect(sent).toEqual(expect.arrayContaining([...everybodys, ...personal]));
  }
  await settle();
  expect(sent).toEqual([]);
});

test('who comes back does not wait for what died with the line of the app before', async () => {
  const come = holdAppState();
  let isDead = true;
  const app = startApp(
    async () => {
      // A promise that never settles plays a request whose connection is gone: neither an answer
      // nor an error will come.
      if (isDead) await new Promise(() => undefined);
      return answer({ result: [] });
    },
    { auth: { accessToken: tokenOf('DEVICE') }, tovraUser: { region: 'TOVRA_COM' } },
  );
  const { result } = renderHook(() => [useUpdateInvestPageData(), useUpdateInvestPageData()], {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={app as unknown as Store}>{children}</Provider>,
  });
  await come('background');
  // The server has to answer before the app becomes active, or the second load would hang like the
  // first.
  isDead = false;
  await come('active');
  await waitFor(() => expect(result.current).toEqual([false, false]));
  // One request from the start and one from the return, though two hooks are mounted.
  expect(app.actions.filter(({ type }) => type === 'tovraMarkets/MARKET_SUMMARIES_REQUEST')).toHaveLength(2);
});

test('what the app asks by itself fails without a banner, what somebody asks for does not', async () => {
  const banners: string[] = [];
  // What `on` returns is run when the test ends, so that the listener does not outlive it.
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  const app = startApp(async () => answer({ error: 'Down' }, 503), {
    auth: { accessToken: tokenOf('DEVICE') },
    tovraUser: { region: 'TOVRA_COM' },
  });
  const { result } = renderHook(useUpdateInvestPageData, {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={app as unknown as Store}>{children}</Provider>,
  });
  // A failed load ends the waiting as well; otherwise the tab would show it as loading for good.
  await waitFor(() => expect(result.current).toBe(false));
  expect(banners).toEqual([]);
  // The same data, but asked for directly and not by the hook, so this time the failure is shown.
  await app.dispatch(getInvestPageData());
  expect(banners).not.toEqual([]);
});

test('after a start without a server a tab says that it failed, and loads once the device could be registered', async () => {
  let isDown = true;
  const sent: string[] = [];
  const app = startApp(
    async (address) => {
      sent.push(address);
      // Here there is no answer at all, unlike a server that replies with an error status.
      if (isDown) throw new Error('Network request failed');
      return answer(address.includes('/v1/device') ? { accessToken: tokenOf('DEVICE') } : { result: [] });
    },
    { config: { registrationRetryCooldown: 1 } },
  );
  app.dispatch(enableDeviceRegistrationAwaiting());
  const { result } = renderHook(useUpdateInvestPageData, {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={app as unknown as Store}>{children}</Provider>,
  });
  expect(result.current).toBe(true);
  // The registration is expected to fail; the rejection is swallowed so that the test can go on to
  // the flag.
  await act(() => app.dispatch(waitForDeviceRegistration()).catch(() => undefined));
  expect(result.current).toBe(false);

  isDown = false;
  sent.length = 0;
  // The hook stays mounted throughout, so the registration alone has to set off the load.
  await act(() => app.dispatch(waitForDeviceRegistration()));
  await waitFor(() => expect(sent.filter((address) => address.endsWith('/api/markets'))).toHaveLength(1));
});

test('ten searches are remembered, and none of whoever was here before', () => {
  const { dispatch, getState } = startApp();
  // Twelve are added, C twice. A, the oldest of eleven different ones, falls out, and the second C
  // moves to the front instead of standing there twice.
  for (const coin of 'ABCDEFGHIJKC') dispatch(addRecentSearch(coin));
  expect(selectRecentSearches(getState()).join('')).toBe('CKJIHGFEDB');
  dispatch(signIn('anna'));
  expect(selectRecentSearches(getState())).toEqual([]);
});
