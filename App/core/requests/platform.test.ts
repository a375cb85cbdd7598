import { expect, test, vi } from 'vitest';
import { setAccessToken } from '../auth/actions.ts';
import { configureApp } from '../config/actions.ts';
import { updateLanguage } from '../settings/actions.ts';
import { answer, startApp } from '../store/startApp.ts';
import { networkTransport } from './executor.ts';
import { pathOf } from './path.ts';
import { createPlatformRSAA, type PlatformRequestOptions, urlEncodeParams } from './platform.ts';
import { coin, portfolioList } from './schemas.ts';
import { mergeRSAASuccessType, normalizeRSAASuccessType } from './success.ts';
import type { RequestErrorPayload } from './types.ts';

const types: [string, string, string] = ['x/DO_REQUEST', 'x/DO_SUCCESS', 'x/DO_FAILURE'];
const ask = (options: Partial<PlatformRequestOptions> = {}) =>
  createPlatformRSAA({ endpoint: '/do', types, ...options });

test.each([
  [undefined, undefined],
  ['', undefined],
  ['a b&c', 'a%20b%26c'],
  ['\u{1f600}\ud83d', '%F0%9F%98%80%EF%BF%BD'],
  [{ left: undefined }, ''],
  [
    { none: null, many: ['a', 2, true], record: {}, endless: Number.NaN },
    'none=&many=a&many=2&many=true&record=&endless=',
  ],
])('encodes %j as %j', (data, expected) => {
  expect(urlEncodeParams(data)).toBe(expected);
});

test('sends address, headers and form as the state says at that moment', async () => {
  const transport = vi.fn(async () => answer({ fine: true }));
  const { dispatch, actions } = startApp(transport);
  const request = ask({ method: 'POST', query: { page: 2, none: undefined }, body: { name: 'Ä b' } });
  dispatch(configureApp({ clientVersion: '3.1.7', clientBuildNumber: '7', locale: 'en-US' }));
  dispatch(setAccessToken('token'));
  dispatch(updateLanguage('de'));

  const result = await dispatch(request);

  expect(transport).toHaveBeenCalledExactlyOnceWith('https://platform.test/do?page=2', {
    method: 'POST',
    headers: {
      'X-App-Build-Number': '7',
      'X-App-Version': '3.1.7',
      'X-Vellarin-AccessToken': 'token',
      'Accept-Language': 'de-US',
      'Content-Type': 'application/x-www-form-urlencoded; charset=utf-8',
    },
    body: 'name=%C3%84%20b',
  });
  expect(result).toMatchObject({ type: 'x/DO_SUCCESS', payload: { fine: true } });
  expect(actions.slice(-2).map(({ type }) => type)).toEqual(['x/DO_REQUEST', 'x/DO_SUCCESS']);
  expect(actions.at(-2)?.payload.endpoint).toBe('https://platform.test/do?page=2');
});

test('sends JSON under the content type that the creator names, whatever its case', async () => {
  const transport = vi.fn(async (_address: string, _options: RequestInit) => answer({}));
  const { dispatch } = startApp(transport);
  await dispatch(ask({ method: 'PUT', body: { a: [1] }, headers: { 'content-type': 'application/json' } }));
  const options = transport.mock.calls[0]?.[1];
  expect(options?.body).toBe('{"a":[1]}');
  expect(new Headers(options?.headers).get('Content-Type')).toBe('application/json');
});

test.each([
  {
    name: 'a refusal with the server’s words',
    transport: async () => answer({ error: 'Not logged in' }, 401),
    payload: { name: 'ApiError', status: 401, response: { error: 'Not logged in' } },
  },
  {
    name: 'a refusal without JSON',
    transport: async () => new Response('<html>', { status: 502 }),
    payload: { name: 'ApiError', status: 502, response: {} },
  },
  {
    name: 'no answer',
    transport: () => Promise.reject(new Error('Network request failed')),
    payload: { name: 'RequestError', message: 'Network request failed' },
  },
  {
    name: 'an answer cut off in the middle',
    transport: async () => {
      const cut = answer({});
      cut.json = () => Promise.reject(new TypeError('terminated'));
      return cut;
    },
    payload: { name: 'RequestError', message: 'terminated' },
  },
])('ends in the failure action, without throwing: $name', async ({ transport, payload }) => {
  const { dispatch } = startApp(transport);
  const failure = { type: 'x/DO_FAILURE', meta: { mark: 1 } };
  const result = await dispatch(ask({ types: [types[0], types[1], failure] }));
  expect(result).toMatchObject({ type: 'x/DO_FAILURE', error: true, payload });
  expect(result.meta).toEqual({ mark: 1, request: { endpoint: 'https://platform.test/do' } });
});

test.each([
  ['an answer that never comes', false],
  ['an answer that stops in the middle', true],
])('%s is a failure after a minute', async (_name, hasBegun) => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', async (_address: string, { signal }: RequestInit) => {
    const silence = new Promise<never>((_, reject) => {
      signal?.addEventListener('abort', () => reject(signal.reason));
    });
    if (!hasBegun) return silence;
    const cut = answer({});
    cut.json = () => silence;
    return cut;
  });
  const { dispatch } = startApp((address, options) => networkTransport(address, options));
  const outcome = dispatch(ask());
  await vi.advanceTimersByTimeAsync(60_000);
  const { payload } = await outcome;
  expect(payload).toMatchObject({ name: 'RequestError' });
  // That text says that there was no answer at all, and that one may ask again.
  expect((payload as RequestErrorPayload).message === 'Network request failed').toBe(!hasBegun);
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('an id is one segment of the path, and one that cannot be is never sent', async () => {
  const transport = vi.fn(async () => answer({}));
  const { dispatch } = startApp(transport);
  await dispatch(ask({ endpoint: pathOf`/coins/${'a/b?c'}/news` }));
  expect(transport).toHaveBeenCalledExactlyOnceWith('https://platform.test/coins/a%2Fb%3Fc/news', expect.anything());
  for (const id of ['', '.', '..', undefined]) {
    expect((await dispatch(ask({ endpoint: pathOf`/coins/${id}` }))).error).toBe(true);
  }
  expect(transport).toHaveBeenCalledOnce();
});

test('a success carries what its creator merges in, with and without JSON', async () => {
  const bodies = [{ coin: 'BTC' }, undefined];
  const { dispatch } = startApp(async () => answer(bodies.shift(), 200, { 'X-Secret': 's' }));
  const success = mergeRSAASuccessType(types[1], { requestParams: { id: 1 } }, (json: { coin?: string }) => ({
    seen: json.coin,
  }));
  const request = () => ask({ types: [types[0], success, types[2]] });
  const first = await dispatch(request());
  expect(first.payload).toEqual({ coin: 'BTC', requestParams: { id: 1 } });
  expect(first.meta).toMatchObject({ seen: 'BTC', request: { headers: { 'x-secret': 's' } } });
  expect((await dispatch(request())).payload).toEqual({ requestParams: { id: 1 } });
});

test.each([
  ['a page of maintenance', '<!doctype html><p>Back soon', 'failure'],
  ['a bare "OK"', 'OK', undefined],
  ['nothing', '', undefined],
  ['data', '{"coin":"BTC"}', { coin: 'BTC' }],
])('%s that is marked as a web page is no success without content', async (_, body, expected) => {
  const { dispatch } = startApp(
    async () => new Response(body, { headers: { 'Content-Type': 'text/html; charset=utf-8' } }),
  );
  const { error, payload } = await dispatch(ask());
  expect(error ? 'failure' : payload).toEqual(expected);
});

test('moves entities into their collections, merging what comes twice', async () => {
  const results = [
    { id: 'p1', defaultFiatCoin: { id: 'usd', name: 'Dollar' } },
    { id: 'p2', defaultFiatCoin: { id: 'usd', symbol: '$' }, defaultBaseCoins: [{ id: 'btc' }] },
  ];
  const { dispatch } = startApp(async () => answer({ results, best: null }));
  const success = normalizeRSAASuccessType(types[1], { results: portfolioList, best: coin });
  const { payload } = await dispatch(ask({ types: [types[0], success, types[2]] }));
  expect(payload).toEqual({
    results,
    best: null,
    normalized: {
      result: { results: ['p1', 'p2'], best: null },
      entities: {
        portfolios: {
          p1: { id: 'p1', defaultFiatCoin: 'usd' },
          p2: { id: 'p2', defaultFiatCoin: 'usd', defaultBaseCoins: ['btc'] },
        },
        coins: { usd: { id: 'usd', name: 'Dollar', symbol: '$' }, btc: { id: 'btc' } },
      },
    },
  });
});
