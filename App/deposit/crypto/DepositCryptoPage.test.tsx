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
  expect(screen.queryByText(/this address/)).toBeNull();
  fireEvent.click(await screen.findByRole('button', { name: 'Retry' }));
  await screen.findByText(address);
  expect(screen.getByText(/Send only USDC to this address/)).toBeTruthy();
  expect(screen.queryAllByRole('progressbar')).toEqual([]);
});

test.each([
  ['gets the address that the exchange chooses', false],
  ['gets none for an NFT, which would be lost elsewhere', true],
])('a coin that names no networks %s', async (_, isNft) => {
  const app = await startWithSandbox({ person: 'kai' });
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  const body = { result: [{ id: 'SOL', name: 'Solana', methods: null }] };
  app.sandbox.faults.push({ match: 'coins_with_ids', kind: 'fail', status: 200, body });
  app.sandbox.faults.push({ match: 'deposit_address', kind: 'fail', status: 500, times: 1 });
  await showScreen(app, 'Modal_DepositCryptoStack', { Modal_DepositCryptoStack: Page }, { assetSymbol: 'SOL', isNft });
  fireEvent.click(await screen.findByRole('button', { name: 'Retry' }));
  if (!isNft) return void (await screen.findByText('Send only SOL to this address', { exact: false }));
  await screen.findByRole('button', { name: 'Retry' });
  expect(app.actions.map(({ type }) => type)).not.toContain('tovraWallets/GET_WALLET_ADDRESS_REQUEST');
});
