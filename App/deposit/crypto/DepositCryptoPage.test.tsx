import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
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
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  await app.dispatch(getWalletAddress('USDC', WalletMethod.ERC20));
  const { address } = selectWalletBySymbolThunk(app.getState())('USDC') ?? expect.fail('No address');
  app.sandbox.faults.push({ match: 'coins_with_ids', kind: 'fail', status: 500, times: 1 });
  // As links write it.
  await showScreen(app, 'Modal_DepositCryptoStack', { Modal_DepositCryptoStack: Page }, { assetSymbol: 'usdc' });
  expect(screen.queryByText(address)).toBeNull();
  expect(screen.queryAllByRole('progressbar')).not.toEqual([]);
  fireEvent.click(await screen.findByRole('button', { name: 'Retry' }));
  await screen.findByText(address);
  expect(screen.queryAllByRole('progressbar')).toEqual([]);
});
