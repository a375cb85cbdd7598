/*
 * Runs the app on the sandbox and checks that logging out clears the cookies exactly once, while a
 * look at the login status leaves them alone.
 */
import { expect, test, vi } from 'vitest';
import { clearCookies } from '../../device/cookies';
import { startWithSandbox } from '../store/startApp.ts';
import { getLoginStatus, logoutTovra } from '../tovraUser/actions.ts';

vi.mock('../../device/cookies', () => ({ clearCookies: vi.fn() }));

test("vendors' cookies go with the session, and not before", async () => {
  const { dispatch } = await startWithSandbox({ person: 'mara' });
  // Calls made during the start must not count.
  vi.mocked(clearCookies).mockClear();
  await dispatch(getLoginStatus());
  expect(clearCookies).not.toHaveBeenCalled();
  await dispatch(logoutTovra());
  expect(clearCookies).toHaveBeenCalledTimes(1);
});
