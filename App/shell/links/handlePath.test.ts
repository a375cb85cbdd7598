import { expect, onTestFinished, test, vi } from 'vitest';
import { sendCode } from '../../../sandbox/mail.ts';
import { selectAccessTokenUser } from '../../core/auth/selectors.ts';
import { sendTwice } from '../../core/store/sendTwice.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { doGoogleLogin, getLoginStatus, takeUpTovraToken } from '../../core/tovraUser/actions.ts';
import { onUrl } from '../../device/links';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { handlePath } from './handlePath.ts';

test('a payment link needs the exchange alone, and says so', async () => {
  const app = await startWithSandbox();
  const told = vi.fn();
  const stop = bannerEvent.on(told);
  const link = 'wallet/SOL/withdraw?destinationAddress=shop&size=1&payment=true';
  expect(handlePath(link, app)).toBeUndefined();
  stop();
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ iconName: 'Error' }));

  // Who comes with Google has no tracker account.
  const { payload } = await app.dispatch(doGoogleLogin('mara@example.com'));
  await app.dispatch(takeUpTovraToken((payload as { result: { token: string } }).result.token));
  expect(selectAccessTokenUser(app.getState())).toBeFalsy();
  expect(handlePath(link, app)?.routes.at(-1)).toMatchObject({ name: 'WithdrawCryptoStack' });
});

test.each([
  ['submitted', 'verificationInProgress'],
  ['action_needed', 'kycActionNeeded'],
] as const)('a link begins no identity check anew while one is "%s"', async (kycApplicationStatus, dialog) => {
  const app = await startWithSandbox({ person: 'mara' });
  app.sandbox.setAccount('mara@example.com', { user: { kycLevel: 0, kycApplicationStatus } });
  await app.dispatch(getLoginStatus());
  handlePath('kyc', app);
  expect(app.getState().globalDialogs[dialog]).toBe(true);
});

test('a deposit whose confirmation the network sends twice is not called refused', async () => {
  const app = await startWithSandbox({ person: 'mara' });
  const [opened, told] = [vi.fn(), vi.fn()];
  onTestFinished(onUrl(opened));
  onTestFinished(bannerEvent.on(told));
  sendTwice(app, '/api/wallet/approve_circle_deposit');
  const code = sendCode(app.sandbox, { to: 'mara@example.com', purpose: 'deposit' }, 'Confirm your deposit');
  handlePath(`confirm_deposit?code=${code}`, app);
  await vi.waitFor(() => expect(opened).toHaveBeenCalledWith('tovra://confirm_deposit_success'));
  expect(told).not.toHaveBeenCalled();

  handlePath(`confirm_deposit?code=${code}`, app);
  const message = expect.stringMatching(/^Invalid code/);
  await vi.waitFor(() => expect(told).toHaveBeenCalledWith(expect.objectContaining({ message })));
});
