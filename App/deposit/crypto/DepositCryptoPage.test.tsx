import { act, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { getCoinsAndStonks } from '../../invest/coins/actions.ts';
import { PortalProvider } from '../../ui/utils/Portal.tsx';
import { WalletMethod } from '../../wallet/enums.ts';
import { getWalletAddress } from '../../wallet/wallets/actions.ts';
import { selectWalletBySymbolThunk } from '../../wallet/wallets/selectors.ts';
import { DepositCryptoPage } from './DepositCryptoPage.tsx';

const Page = () => (
  <PortalProvider>
    <DepositCryptoPage />
  </PortalProvider>
);

test('a known address can be copied as soon as the networks of its coin are known', async () => {
  const app = await startWithSandbox({ person: 'kai' });
  await app.dispatch(getWalletAddress('USDC', WalletMethod.ERC20));
  const { address } = selectWalletBySymbolThunk(app.getState())('USDC') ?? expect.fail('No address');
  await showScreen(app, 'Modal_DepositCryptoStack', { Modal_DepositCryptoStack: Page }, { assetSymbol: 'USDC' });
  expect(screen.queryByText(address)).toBeNull();
  expect(screen.queryAllByRole('progressbar')).not.toEqual([]);
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  await act(async () => void (await app.dispatch(getCoinsAndStonks())));
  expect(screen.getByText(address)).toBeTruthy();
  expect(screen.queryAllByRole('progressbar')).toEqual([]);
});
