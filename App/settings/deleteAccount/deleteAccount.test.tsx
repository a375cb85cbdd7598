import { expect, onTestFinished, test } from 'vitest';
import { press, type, until, waitForPage } from '../../account/testing.ts';
import { selectUser } from '../../core/auth/selectors.ts';
import { showScreen } from '../../core/store/showScreen.tsx';
import { type BadDay, isAskedToSignIn, spoil } from '../../core/store/spoil.ts';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { DeleteAccountStack } from './DeleteAccountStack.tsx';

const call = 'DELETE /platform/api/v1/users/self';

test.each<[string, BadDay | undefined, { isGone: boolean; says?: RegExp }]>([
  ['an answer', undefined, { isGone: true }],
  ['a lost answer', { kind: 'lose' }, { isGone: true }],
  ['a refusal of what the network has repeated', 'twice', { isGone: true }],
  ['a refusal', { kind: 'fail', status: 400, body: 'Not now' }, { isGone: false, says: /wrong/ }],
  ['nothing that can be read', 'doubtful', { isGone: false, says: /wrong/ }],
  ['the end of the session', 'signed out', { isGone: false }],
])('only the whole word deletes, and after %s the keys are gone if the user is', async (_, day, expected) => {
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

  if (day) spoil(app, call, day);
  type('DELETE');
  await press('DELETE', 2);
  const { isGone, says = isGone ? /Signed out of otto@example.com/ : undefined } = expected;
  await until(() => {
    expect(banners).toEqual(says ? [expect.stringMatching(says)] : []);
    expect(isAskedToSignIn(app)).toBe(day === 'signed out');
  });
  await waitForPage(isGone ? 'Home' : 'DeleteAccountConfirmation');
  expect(keys()).toEqual(isGone ? [] : ['one']);
  expect(!!selectUser(app.getState())).toBe(!isGone && day !== 'signed out');
  if (day !== 'signed out') return;
  // By now the phone may have a session of its own, without a user.
  await press('DELETE');
  await until(() => expect(app.actions.filter(({ type }) => type === 'auth/AUTH_GET_USER_FAILURE')).toHaveLength(2));
  expect([app.sandbox.carriedOut(call), keys()]).toEqual([[], ['one']]);
});
