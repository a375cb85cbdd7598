/*
 * Runs the referral link handler against a sandbox backend and checks both the banner shown and
 * how often the code was really applied. Each row sets the account's eligibility and may add a
 * fault to one of the two requests. The link is opened once the login status has arrived, because
 * the handler picks its branch from the state at that moment.
 */
import { expect, test, vi } from 'vitest';
import type { Fault } from '../../../sandbox/faults.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { referralDeepLinkGetStateFromPath } from './referralLink.ts';

const READ = '/api/user/can_change_referrer';
const APPLY = 'POST /com/api/user/referral_code';

test.each<[string, mayChange: boolean, Fault | undefined, told: string]>([
  ['that has none', true, undefined, 'Referral code applied'],
  ['that has one', false, undefined, 'no longer eligible'],
  ['that nobody knows about', true, { match: READ, kind: 'fail' }, 'Referral code applied'],
  ['that is not told of its success', true, { match: APPLY, kind: 'lose' }, 'Referral code applied'],
])('a link with a friend’s code, right after the start, for an account %s', async (_, mayChange, fault, told) => {
  const { dispatch, getState, sandbox } = await startWithSandbox({ person: 'kai' });
  sandbox.setAccount('kai@example.com', { data: { [READ]: mayChange } });
  if (fault) sandbox.faults.push(fault);
  await dispatch(getLoginStatus());
  const banners: string[] = [];
  const forget = bannerEvent.on(({ message }) => banners.push(message));
  referralDeepLinkGetStateFromPath({ dispatch, getState, code: 'mara' });
  // The handler returns before its requests finish, so the banner is polled for. The one-element
  // array also rejects a second banner beside the expected one.
  await vi.waitFor(() => expect(banners).toEqual([expect.stringContaining(told)]));
  forget();
  // Number(true) is 1 and Number(false) is 0: an ineligible account must send nothing that takes
  // effect, and a lost answer must not apply the code twice.
  expect(sandbox.carriedOut(APPLY)).toHaveLength(Number(mayChange));
});
