import { act, fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { showScreen } from '../core/store/showScreen.tsx';
import { startWithSandbox } from '../core/store/startApp.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { stateOf } from '../core/tovraUser/testing.ts';
import { getDagStatus } from '../kyc/actions.ts';
import { waitForPage } from './testing.ts';
import { useNavToStockVerification } from './useNavToStockVerification.ts';

const Buy = () => <Text onPress={useNavToStockVerification()}>Buy</Text>;
const press = () => act(async () => void fireEvent.click(screen.getByText('Buy')));

const { firebase } = stateOf();
const remoteConfigValues = { ...firebase.remoteConfigValues, dagRequiredStonksEnabled: 'true' };
const start = () => startWithSandbox({ person: 'mara', changes: { firebase: { remoteConfigValues } } });

test('who waits for the partner goes on once it has accepted, without leaving the app', async () => {
  const app = await start();
  const become = (status: string) =>
    app.sandbox.setAccount('mara@example.com', { user: { kycLevel: 2 }, data: { '/api/kyc/dag': status } });
  become('pending');
  await app.dispatch(getLoginStatus());
  await app.dispatch(getDagStatus());
  await showScreen(app, 'Tab', { Tab: Buy, EquitiesQuestionnaireStack: () => null });
  become('accepted');
  await press();
  expect(app.getState().globalDialogs.cmEquityVerificationInProgress).toBe(true);
  await expect.poll(() => app.getState().globalDialogs.cmEquityVerificationInProgress).toBe(false);
  await press();
  await waitForPage('EquitiesQuestionnaireStack');
});

test.each([
  ['MissingDocsStack', false, 200],
  ['EuropeanStockFlowStack', true, 200],
  ['EuropeanStockFlowStack', false, 500],
])(
  'before it is known which documents the exchange holds, a press asks, and leads to %s',
  async (page, idSelfie, status) => {
    const app = await start();
    if (status !== 200) app.sandbox.faults.push({ match: 'GET /com/api/kyc/docs', kind: 'fail', status });
    const docs = { idDocFront: true, idDocBack: true, proofOfAddress: true, idSelfie };
    app.sandbox.setAccount('mara@example.com', { user: { kycLevel: 2 }, data: { '/api/kyc/docs': docs } });
    await app.dispatch(getLoginStatus());
    await showScreen(app, 'Tab', { Tab: Buy, MissingDocsStack: () => null, EuropeanStockFlowStack: () => null });
    await press();
    await waitForPage(page);
  },
);
