import { act, fireEvent, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { InvestHeader } from '../invest/investTab/InvestHeader.tsx';
import { getInvestPageData } from '../invest/pageData.ts';
import { mainNavRef } from '../shell/open/mainNav.ts';
import { MyWalletsSectionHeader } from '../wallet/walletTab/MyWalletsSectionHeader.tsx';

const Nothing = () => null;

test.each([
  ['Invest', InvestHeader],
  ['Wallet', MyWalletsSectionHeader],
])('"Send" on the %s tab comes after the identity check, which nobody begins twice', async (_, Header) => {
  const app = await startWithSandbox({ person: 'mara' });
  const become = async (user: Record<string, unknown>) => {
    app.sandbox.setAccount('mara@example.com', { user });
    await act(() => app.dispatch(getLoginStatus()));
  };
  await app.dispatch(getInvestPageData());
  await become({ kycLevel: 0 });
  await showScreen(app, 'Tab', { Tab: Header, Modal_IntlKycStack: Nothing, SendFundsSelection: Nothing });
  const send = async () => {
    fireEvent.click(await screen.findByRole('button', { name: 'Send' }));
    return mainNavRef.getCurrentRoute()?.name;
  };
  expect(await act(send)).toBe('Modal_IntlKycStack');
  act(() => mainNavRef.goBack());
  await become({ kycApplicationStatus: 'submitted' });
  expect(await act(send)).toBe('Tab');
  expect(app.getState().globalDialogs.verificationInProgress).toBe(true);
  await become({ kycLevel: 1 });
  expect(await act(send)).toBe('SendFundsSelection');
});
