import { expect, test, vi } from 'vitest';
import { environment } from '../core/environment.ts';
import { openUrl } from './links';
import { openFromPage } from './openFromPage.ts';

vi.mock('./links', () => ({ openUrl: vi.fn() }));

const { dotComUrl, tovraUsUrl } = environment;

test.each([
  [`${dotComUrl}/user/login?code=1`, false],
  [`${tovraUsUrl}/%64eposit-confirmation?code=1#%0A`, false],
  ['tovra://login?code=1', false],
  [`${dotComUrl}/terms`, true],
  ['https://shop.example/user', true],
])('a web page may open %s: %s', (address, isAllowed) => {
  vi.mocked(openUrl).mockClear();
  openFromPage(address);
  expect(vi.mocked(openUrl)).toHaveBeenCalledTimes(Number(isAllowed));
});

test.each([
  ['intent://approve?id=1#Intent;scheme=mybank;package=com.mybank;end', ['mybank://approve?id=1']],
  ['intent://login?code=1#Intent;package=app.vellarin;scheme=tovra;end', []],
])("a web page may name an app in Android's way, but not this one: %s", (address, opened) => {
  vi.mocked(openUrl).mockClear();
  openFromPage(address);
  expect(vi.mocked(openUrl).mock.calls.flat()).toEqual(opened);
});
