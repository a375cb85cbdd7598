/*
 * Checks that mailed links cannot be used to try out codes. A link counts as acting if it
 * dispatches anything, first for users who do not get codes by mail, then for one who does and has
 * followed too many wrong ones.
 */
import { expect, test, vi } from 'vitest';
import { startWithSandbox } from '../../core/store/startApp.ts';
import { handlePath } from './handlePath.ts';
import { codesAtWork } from './mailedCodes.ts';

const mailedLinks = [
  'withdraw_crypto?address=thief&coin=BTC&size=0.01&code=1',
  'withdraw_fiat_ach?achAccountId=1&coin=USD&size=5&code=2',
  'withdraw_fiat_wire?savedAddressId=1&coin=USD&size=5&code=3',
  'add_address?address=thief&addressName=Ledger&coin=BTC&wallet=btc&code=4',
  'enable_whitelist?code=5',
  'add_card?code=6',
  'change_mfa?code=7',
];

/** The links that have anything done. */
const actingOf = (links: string[], { getState }: Parameters<typeof handlePath>[1]) =>
  links.filter((link) => {
    // Only counts the calls, so no request goes out and the store stays as it is.
    const dispatch = vi.fn(async () => ({}));
    handlePath(link, { dispatch: dispatch as never, getState });
    return dispatch.mock.calls.length > 0;
  });

test('links with a code act only for those who get their codes by mail', async () => {
  expect(actingOf(mailedLinks, await startWithSandbox({ person: 'lin' }))).toEqual([]);
  expect(actingOf(mailedLinks, await startWithSandbox({ person: 'kai' }))).toEqual([]);
});

test('links that try one code after the other are not heard after the fifth wrong one', async () => {
  const app = await startWithSandbox({ person: 'juno' });
  // Counts by the end of the action type, "REQUEST" or "FAILURE".
  const count = (end: string) => app.actions.filter(({ type }) => type.endsWith(`/ENABLE_WHITELIST_${end}`)).length;
  const follow = (code: number) => handlePath(`enable_whitelist?code=${code}`, app);

  // These say nothing of the code.
  app.sandbox.faults.push({ match: 'whitelist', kind: 'fail', status: 400, body: 'Invalid address', times: 6 });
  // Six refusals, one more than the limit, for a reason other than the code: they must not use up
  // any tries.
  for (let tried = 1; tried <= 6; tried++) {
    follow(tried);
    await vi.waitFor(() => expect(count('FAILURE')).toBe(tried));
  }
  // Each is at work until the app has found out that it was refused in truth.
  await vi.waitFor(() => expect(codesAtWork.size).toBe(0));

  // Forty codes at once, without waiting for answers.
  for (let code = 100; code < 140; code++) follow(code);
  await vi.waitFor(() => expect(count('FAILURE')).toBe(6 + 5));
  // Six from before and five of the forty make 11; the other 35 were never sent.
  expect(count('REQUEST')).toBe(6 + 5);
  // The limit holds for all kinds of mailed links, not just the one that was tried.
  expect(actingOf(mailedLinks, app)).toEqual([]);
});
