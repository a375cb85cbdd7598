import { expect, it } from 'vitest';
import { withoutSecrets } from './alphaDebugMiddleware.ts';

it('reports a failure without anything that lets somebody in', () => {
  const action = {
    type: 'auth/AUTH_LOGIN_FAILURE',
    error: true,
    payload: {
      name: 'ApiError',
      status: 400,
      response: { error: 'No', accessToken: 'secret', list: [{ apiKey: 'secret' }] },
    },
    meta: {
      request: { endpoint: 'https://a.example/login?password=secret', headers: { a: 'secret' }, body: 'secret' },
    },
  };
  expect(withoutSecrets(action)).toEqual({
    type: 'auth/AUTH_LOGIN_FAILURE',
    error: true,
    payload: { name: 'ApiError', status: 400, response: { error: 'No', list: [{}] } },
    meta: { request: { endpoint: 'https://a.example/login' } },
  });
});
