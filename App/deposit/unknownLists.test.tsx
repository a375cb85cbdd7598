import { screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { press, type } from '../account/testing.ts';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { PortalProvider } from '../ui/utils/Portal.tsx';
import { FundAccountModal } from './options/FundAccountModal.tsx';
import { FundAccountProvider } from './options/FundAccountProvider.tsx';
import { useFundAccountModalState } from './options/fundAccountModal.ts';
import { PaySafeRealTimeDepositStack } from './paysafe/PaySafeRealTimeDepositStack.tsx';
import { FullPendingDepositListModal } from './prompts/FullPendingDepositListModal.tsx';

const ignore = () => undefined;
const HeldDeposits = () => <FullPendingDepositListModal visible dismiss={ignore} />;
const Banks = () => (
  <PortalProvider>
    <PaySafeRealTimeDepositStack />
  </PortalProvider>
);
const Opener = () => {
  const [, open] = useFundAccountModalState();
  return <Text onPress={open}>Open</Text>;
};
const Sheet = () => (
  <FundAccountProvider>
    <Opener />
    <FundAccountModal />
  </FundAccountProvider>
);

test.each<[string, ComponentType, lost: string, never: RegExp, found: RegExp, open?: () => Promise<void>]>([
  ['deposits that are held', HeldDeposits, '/circle_payments', /No prior/i, /No prior/i],
  [
    'linked banks',
    Banks,
    '/rapid_transfer',
    /Add a bank account/,
    /Add a bank account/,
    async () => {
      await screen.findByPlaceholderText(/^Amount/);
      type('100');
      await press('Account is processing');
    },
  ],
  [
    'coins',
    Sheet,
    '/api/markets',
    /No results/,
    /^Cardano$/,
    async () => {
      await press('Open');
      await press('Cryptocurrencies');
    },
  ],
])('nobody is told that there are no %s because an answer got lost', async (_, Page, lost, never, found, open) => {
  const app = await startWithSandbox({ person: 'kai' });
  vi.stubGlobal('fetch', async () => new Response(null, { status: 404 }));
  app.sandbox.setAccount('kai@example.com', { user: { jurisdiction: 'BEL', isTovraEu: true } });
  await app.dispatch(getLoginStatus());
  app.sandbox.faults.push({ match: lost, kind: 'fail' });
  await showScreen(app, 'Page', { Page });
  await open?.();
  await screen.findByText('Retry');
  expect(document.body.textContent).not.toMatch(never);
  app.sandbox.faults.length = 0;
  await press('Retry');
  await screen.findByText(found);
});
