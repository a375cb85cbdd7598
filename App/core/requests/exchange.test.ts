import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createStripeSession, submitAdditionalKyc } from '../../kyc/actions.ts';
import { environment } from '../environment.ts';
import { redeemPromoCode } from '../promo/actions.ts';
import { startApp } from '../store/startApp.ts';
import { getCanSkipCaptcha, getLoginStatus } from '../tovraUser/actions.ts';
import { type Changes, fakeServers } from '../tovraUser/testing.ts';
import { createTovraRSAA, type TovraRequestOptions } from './exchange.ts';
import type { RequestAction } from './types.ts';

let servers: ReturnType<typeof fakeServers>;
beforeEach(() => {
  servers = fakeServers();
  vi.stubGlobal('fetch', servers.fetch);
});
afterEach(() => vi.unstubAllGlobals());

async function send(request: RequestAction, changes?: Changes) {
  startApp(undefined, changes).dispatch(request);
  await new Promise((resolve) => setTimeout(resolve));
  const sent = servers.requests.at(-1);
  if (!sent) throw new Error('Nothing was sent');
  return sent;
}
const ask = (options: Partial<TovraRequestOptions> = {}) =>
  createTovraRSAA({ endpoint: '/api/x', types: ['x/X_REQUEST', 'x/X_SUCCESS', 'x/X_FAILURE'], ...options });

const inSubaccount: Changes = { tovraUser: { region: 'TOVRA_COM', user: { requireZarorIriSub: true } } };

test.each<[string, Partial<TovraRequestOptions>, Changes, Record<string, string | null>]>([
  [
    'an ordinary user',
    {},
    { tovraUser: { region: 'TOVRA_COM' } },
    { 'tovra-client': 'zaroriri', 'tovra-subaccount': null },
  ],
  ['a user who must name it', {}, inSubaccount, { 'tovra-subaccount': 'ZarorIri' }],
  ['a request that never names it', { ignoreSubAccount: true }, inSubaccount, { 'tovra-subaccount': null }],
  [
    'a request for another one',
    { subaccount: 'Savings' },
    { tovraUser: { region: 'TOVRA_COM' } },
    { 'tovra-subaccount': 'Savings' },
  ],
  [
    'a request to the other platform',
    { region: 'TOVRA_US' },
    inSubaccount,
    { 'tovraus-client': 'zaroriri', 'tovraus-subaccount': 'ZarorIri', 'tovra-client': null },
  ],
])('the sub-account header of %s', async (_name, options, changes, expected) => {
  const { headers } = await send(ask(options), changes);
  expect(Object.fromEntries(Object.keys(expected).map((name) => [name, headers.get(name)]))).toEqual(expected);
});

test.each<[string | null, Changes]>([
  [null, {}],
  ['Bearer sso', { tovraUser: { ssoAccessToken: 'sso' } }],
  ['Bearer support', { tovraUser: { ssoAccessToken: 'sso', supportAccessToken: 'support' } }],
  ['Bearer exchange', { tovraUser: { tovraAccessToken: 'exchange', supportAccessToken: 'support' } }],
])('%s is the token sent', async (expected, changes) => {
  const { headers } = await send(ask(), changes);
  expect(headers.get('Authorization')).toBe(expected);
  expect(headers.has('x-vellarin-accesstoken')).toBe(false);
});

test('a request before sign-in goes to the platform it names, also while another one is stored', async () => {
  const { address } = await send(getCanSkipCaptcha('TOVRA_US'), inSubaccount);
  expect(address).toBe(`${environment.tovraUsUrl}/api/users/c_status`);
  expect((await send(getLoginStatus(), inSubaccount)).address).toBe(`${environment.tovraComUrl}/api/login_status`);
});

test('JSON is sent as JSON, a form as it is and without a type of the app, nothing as nothing', async () => {
  const json = await send(submitAdditionalKyc({ dateOfBirth: '2000-01-01' }), inSubaccount);
  expect(json.body).toBe('{"dateOfBirth":"2000-01-01"}');
  expect(json.headers.get('Content-Type')).toBe('application/json');

  const body = new FormData();
  const form = await send(ask({ body, headers: { 'Content-Type': 'multipart/form-data' } }));
  expect(form.body).toBe(body);
  expect(form.headers.get('Content-Type')).toBeNull();

  const plain = await send(createStripeSession());
  expect(plain.address).not.toContain('?');
  expect(plain.headers.get('Content-Type')).toBeNull();
});

test('a promo code stays one part of its path', async () => {
  expect((await send(redeemPromoCode('Spring/50%'))).address).toMatch(/\/api\/promos\/spring%2F50%25$/);
  const before = servers.requests.length;
  const result = await startApp().dispatch(redeemPromoCode('..'));
  expect(result.error).toBe(true);
  expect(servers.requests).toHaveLength(before);
});
