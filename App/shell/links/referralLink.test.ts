import { expect, test, vi } from 'vitest';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { referralDeepLinkGetStateFromPath } from './referralLink.ts';

const READ = '/api/user/can_change_referrer';

test.each([
  ['that has none', true, false, 'Referral code applied'],
  ['that has one', false, false, 'no longer eligible'],
  ['that nobody knows about', true, true, 'Referral code applied'],
])('a link with a friend’s code, right after the start, for an account %s', async (_, mayChange, isLost, told) => {
  const { dispatch, getState, sandbox } = await startWithSandbox({ person: 'kai' });
  sandbox.setAccount('kai@example.com', { data: { [READ]: mayChange } });
  if (isLost) sandbox.faults.push({ match: READ, kind: 'fail' });
  await dispatch(getLoginStatus());
  const banners: string[] = [];
  const forget = bannerEvent.on(({ message }) => banners.push(message));
  referralDeepLinkGetStateFromPath({ dispatch, getState, code: 'mara' });
  await vi.waitFor(() => expect(banners).toEqual([expect.stringContaining(told)]));
  forget();
  expect(sandbox.carriedOut('POST /com/api/user/referral_code')).toHaveLength(Number(mayChange));
});
