import { beforeEach, expect, test, vi } from 'vitest';
import { environment } from '../../core/environment.ts';
import type { FailureAction } from '../../core/requests/types.ts';
import { type BannerParams, bannerEvent, showVLErrorBanner } from './banner.ts';

const { showAlert } = vi.hoisted(() => ({ showAlert: vi.fn() }));
vi.mock('../../device/alert', () => ({ showAlert }));

const pleaseTryAgain = 'Looks like something went wrong.\nPlease try again.';
const tapForMore = 'Looks like something went wrong.\nTap for more info.';

const failure = (endpoint: string, payload: object, type = 'portfolios/GET_FAILURE') =>
  ({ type, error: true, payload, meta: { request: { endpoint } } }) as unknown as FailureAction;
const apiError = (status: number, response: object = {}) => ({ name: 'ApiError', status, message: 'No', response });

let shown: BannerParams[] = [];
beforeEach(() => {
  shown = [];
  return bannerEvent.on((banner) => shown.push(banner));
});

const exchange = `${environment.tovraComUrl}/api/v1/orders`;
const platform = `${environment.platformApiUrl}/api/v1/coins`;
const webSite = `${environment.dotComUrl}/login`;

test.each([
  [
    'an exchange refusal says why',
    failure(exchange, apiError(404, { error: 'Coin is gone' })),
    'Coin is gone\nTap for more info.',
  ],
  [
    'so does the web site',
    failure(webSite, apiError(400, { message: 'Wrong code' })),
    'Wrong code\nTap for more info.',
  ],
  [
    'one that an upload wraps once more',
    failure(exchange, { name: 'XHRError', status: 400, response: { error: '{"success":false,"error":"Too large"}' } }),
    'Too large\nTap for more info.',
  ],
  ['JSON that says nothing', failure(exchange, apiError(400, { error: '{"code":7}' })), tapForMore],
  ['a refusal without words', failure(exchange, apiError(422)), tapForMore],
  ['the platform keeps its reasons', failure(platform, apiError(404, { error: 'Coin is gone' })), pleaseTryAgain],
  [
    'known by its slice, wherever it went',
    failure(platform, apiError(404, { error: 'No' }), 'tovraCoins/X'),
    'No\nTap for more info.',
  ],
  ['a broken server', failure(exchange, apiError(500, { error: 'NullPointer' })), pleaseTryAgain],
  ['an upload that never arrived', failure(exchange, { name: 'XHRError', status: 0 }), tapForMore],
  ['no network', failure(exchange, { name: 'RequestError', message: 'offline' }), pleaseTryAgain],
  ['too often', failure(platform, apiError(429, { error: 'x' })), 'Too many requests. Please try again in 10 minutes'],
  [
    'another host that begins alike',
    failure(`${environment.tovraComUrl}.evil.test/x`, apiError(404, { error: 'Hi' })),
    pleaseTryAgain,
  ],
])('%s', (_name, action, message) => {
  showVLErrorBanner({ action });
  expect(shown).toMatchObject([{ iconName: 'Error', message }]);
});

test("the caller's words win, but nothing said leaves the banner readable", () => {
  const onPress = vi.fn();
  showVLErrorBanner({ action: failure(platform, apiError(429)), message: 'Not saved' });
  showVLErrorBanner({ message: undefined, onPress });
  expect(shown.map(({ message }) => message)).toEqual(['Not saved', pleaseTryAgain]);
  shown[1]?.onPress?.();
  expect(onPress).toHaveBeenCalledOnce();
});

test('a tap tells the details: title, code, and the error itself for the exchange', () => {
  showVLErrorBanner({ action: failure(exchange, { name: 'RequestError' }) });
  shown[0]?.onPress?.();
  const [title, message, buttons] = showAlert.mock.lastCall ?? [];
  expect(title).toBe('Unknown error');
  expect(message).toContain('(error RequestError)');
  expect(buttons.map(({ text }: { text: string }) => text)).toEqual(['Contact support', 'Show error', 'Close']);
});
