import { act, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { GlobalDialogs } from '../../shell/dialogs/GlobalDialogs.tsx';
import { KycActionNeededModal } from '../../shell/open/KycActionNeededModal.tsx';
import { AccountLimitsScreen } from './AccountLimitsScreen.tsx';

const AccountLimits = () => (
  <>
    <AccountLimitsScreen />
    <GlobalDialogs />
  </>
);

test.each([
  ['the start', KycActionNeededModal],
  ['the account limits', AccountLimits],
])('%s no longer asks for action once the exchange has verified somebody', async (_, Page) => {
  const app = await startWithSandbox({ person: 'kai' });
  const account = (user: Record<string, unknown>) => app.sandbox.setAccount('kai@example.com', { user });
  const contact = () => screen.queryByRole('button', { name: 'Contact support' });
  account({ kycLevel: 1, kycApplicationStatus: 'action_needed' });
  await app.dispatch(getLoginStatus());
  await showScreen(app, 'Page', { Page });
  await expect.poll(contact).toBeTruthy();
  account({ kycLevel: 2, kycApplicationStatus: 'not_started' });
  await act(() => app.dispatch(getLoginStatus()));
  await expect.poll(contact).toBeNull();
});
