/*
 * Checks where campaign links lead and what they leave in the onboarding state, then how first and
 * later deposits are told apart. Both tests run the real root reducer over a local `state`, so a
 * dispatch is visible to the next `getState`. Opened links are collected through `onUrl`, and
 * deposit events through a spy on Segment.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { onUrl } from '../../device/links.web.ts';
import type { DeepLinkResult } from '../../vendors/appsflyer.ts';
import { segmentClient } from '../../vendors/segment.ts';
import type { Action } from '../requests/types.ts';
import { type RootState, rootReducer } from '../store/rootReducer.ts';
import { stateOf } from '../tovraUser/testing.ts';
import { followDeepLink } from './attribution.ts';
import { attributionMiddleware } from './attributionMiddleware.ts';

// A referral link opens after a delay, which the test skips by moving the clock.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const campaign = { deep_link_sub2: 'medium', deep_link_sub3: 'source', deep_link_sub4: 'name' };
const remembered = { utmMedium: 'medium', utmSource: 'source', utmCampaign: 'name' };

// A row holds the title, the link's result, the onboarding keys it should change, the URLs it
// should open and, if needed, the onboarding state before it. Codes appear encoded twice: "A B"
// becomes "A%20B", then "A%2520B".
it.each<[string, Partial<DeepLinkResult>, object, string[], object?]>([
  ['is not one', { deepLinkStatus: 'NOT_FOUND', data: { deep_link_value: 'x' } }, {}, []],
  [
    'brought a new user',
    { isDeferred: true, data: { ...campaign, deep_link_sub1: 'referral', deep_link_value: 'A B' } },
    { ...remembered, firstOpenReferralCode: 'A B', fromDeferredDeeplink: true },
    [],
  ],
  [
    'invites a user',
    { data: { ...campaign, deep_link_sub1: 'referral', deep_link_value: 'A B' } },
    {},
    ['tovra://referral?code=A%2520B'],
  ],
  [
    'invites a user who came by one',
    { data: { deep_link_sub1: 'referral', deep_link_value: 'A' } },
    {},
    ['tovra://register'],
    { fromDeferredDeeplink: true },
  ],
  [
    'has a promo code',
    { data: { deep_link_sub1: 'promo', deep_link_value: 'A&B' } },
    {},
    ['tovra://promo?code=A%2526B'],
  ],
  ['leads into the app', { data: { ...campaign, deep_link_value: 'coin/1?a=b' } }, remembered, ['tovra://coin/1?a=b']],
  ['leads nowhere', { data: campaign }, remembered, []],
])('follows a link that %s', (_which, result, kept, opened, onboarding = {}) => {
  let state = stateOf({ onboarding });
  const before = state.onboarding;
  const dispatch = (action: Action) => {
    state = rootReducer(state, action);
  };
  const urls: string[] = [];
  const stop = onUrl((url) => urls.push(url));
  // The row is spread last, so the one with `NOT_FOUND` replaces the default status.
  followDeepLink({ deepLinkStatus: 'FOUND', ...result }, { dispatch: dispatch as never, getState: () => state });
  vi.advanceTimersByTime(500);
  stop();
  expect(urls).toEqual(opened);
  // Comparing the whole slice also proves that nothing else was written, as with an invitation
  // whose campaign isn't kept.
  expect(state.onboarding).toEqual({ ...before, ...kept });
});

it('tells a first deposit from the later ones, on every device of the user', () => {
  const track = vi.spyOn(segmentClient, 'track').mockReturnValue();
  let state: RootState;
  const requests: unknown[] = [];
  const dispatch = (action: Action) => {
    // An action without a type is a request to the server; it is collected, not reduced.
    if (action.type) state = rootReducer(state, action);
    else requests.push(action);
  };
  const pass = attributionMiddleware({ dispatch: dispatch as never, getState: () => state })((action) => action);
  const depositAs = (user: object | null) => {
    // A fresh state with the local flag down stands for another device of the same user.
    state = stateOf({ tovraUser: { user }, onboarding: { firstFiatDeposit: false } });
    track.mockClear();
    pass({ type: 'tovraWallets/DEPOSIT_FIAT_SUCCESS' });
    pass({ type: 'tovraWallets/CIRCLE_ACH_DEPOSIT_SUCCESS' });
    return track.mock.calls.map(([name]) => name);
  };
  expect(depositAs(null)).toEqual([]);
  // The account's flag alone makes both deposits later ones.
  expect(depositAs({ mobileHasDeposited: true })).toEqual(['deposit_fiat', 'deposit_fiat']);
  expect(requests).toEqual([]);
  // The user in the state still has no flag at the second deposit, so it is the local flag that
  // makes it a repeat.
  expect(depositAs({})).toEqual(['first_deposit_fiat', 'deposit_fiat']);
  expect(requests).toHaveLength(1);
});
