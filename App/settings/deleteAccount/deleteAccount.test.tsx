import { expect, onTestFinished, test } from 'vitest';
import { press, type, until, waitForPage } from '../../account/testing.ts';
import { selectUser } from '../../core/auth/selectors.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { DeleteAccountStack } from './DeleteAccountStack.tsx';

const call = 'DELETE /platform/api/v1/users/self';

test.each([
  ['an answer', undefined],
  ['a lost answer', { kind: 'lose' }],
  ['a refusal', { kind: 'fail', status: 400, body: 'Not now' }],
] as const)('only the whole word deletes, and after %s the next user finds no keys of this one', async (_, fault) => {
  const connections = { one: { id: 'one', portfolioIds: [] } };
  const app = await startWithSandbox({ person: 'otto', changes: { exchangeIntegrations: { connections } as never } });
  const keys = () => Object.keys(app.getState().exchangeIntegrations.connections);
  const banners: string[] = [];
  onTestFinished(bannerEvent.on(({ message }) => banners.push(message)));
  await showScreen(app, 'DeleteAccountStack', { DeleteAccountStack });
  await press("Yes, I'm sure");
  await waitForPage('DeleteAccountConfirmation');
  for (const text of ['delete', 'DELETE ']) {
    type(text);
    await press('DELETE');
  }
  expect(app.sandbox.carriedOut(call)).toHaveLength(0);

  if (fault) app.sandbox.faults.push({ match: call, ...fault });
  type('DELETE');
  await press('DELETE', 2);
  const isRefused = fault?.kind === 'fail';
  await until(() =>
    expect(banners).toEqual([expect.stringContaining(isRefused ? 'wrong' : 'Signed out of otto@example.com')]),
  );
  await waitForPage(isRefused ? 'DeleteAccountConfirmation' : 'Home');
  expect([!!selectUser(app.getState()), keys()]).toEqual(isRefused ? [true, ['one']] : [false, []]);
});
