/*
 * Checks on one failed login action that withoutSecrets drops secret fields at any level it
 * reaches here and cuts queries from addresses.
 */
import { expect, it } from 'vitest';
import { withoutSecrets } from './alphaDebugMiddleware.ts';

it('reports a failure without anything that lets somebody in', () => {
  const action = {
    type: 'auth/AUTH_LOGIN_FAILURE',
    error: true,
    payload: {
      name: 'ApiError',
      status: 400,
      response: { error: 'No', path: '/orders?key=secret', accessToken: 'secret', list: [{ passphrase: 'secret' }] },
    },
    meta: {
      request: { endpoint: 'https://a.example/login?password=secret', headers: { a: 'secret' }, body: 'secret' },
    },
  };
  // The list entry loses its passphrase but stays as {}, and '/orders?key=secret' keeps what
  // precedes the question mark.
  expect(withoutSecrets(action)).toEqual({
    type: 'auth/AUTH_LOGIN_FAILURE',
    error: true,
    payload: { name: 'ApiError', status: 400, response: { error: 'No', path: '/orders', list: [{}] } },
    meta: { request: { endpoint: 'https://a.example/login' } },
  });
});
