import { act, render } from '@testing-library/react';
import { useEffect } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useRecaptcha } from './useRecaptcha.tsx';

/** The vendor's page: each time it loads it gives a token after so many milliseconds, unless it is taken away. */
const vendor = vi.hoisted(() => ({ loads: 0, takes: 0 }));
vi.mock('../../vendors/Recaptcha.tsx', () => ({
  Recaptcha: ({ onToken }: { onToken: (token: string) => void }) => {
    // biome-ignore lint/correctness/useExhaustiveDependencies: once in its life.
    useEffect(() => {
      vendor.loads += 1;
      const timer = setTimeout(onToken, vendor.takes, `token ${vendor.loads}`);
      return () => clearTimeout(timer);
    }, []);
    return null;
  },
}));
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

let take = async () => '';
function Page() {
  const captcha = useRecaptcha({ siteKey: 'key', domain: 'https://vendor.example', action: 'LOGIN' });
  useEffect(() => {
    take = captcha.take;
  });
  return captcha.view;
}
/** Gives what has come of it, as soon as there is something. */
function press() {
  const tokens: string[] = [];
  void take().then((token) => tokens.push(token));
  return tokens;
}
/** In steps, so that the page is drawn in between. */
async function wait(ms: number) {
  for (let waited = 0; waited < ms; waited += 100) await act(() => vi.advanceTimersByTimeAsync(100));
}

test('what could not load in an outage is loaded anew before anybody hears that it failed', async () => {
  Object.assign(vendor, { loads: 0, takes: 1e9 });
  render(<Page />);
  const tokens = press();
  vendor.takes = 300;
  await wait(4900);
  expect([vendor.loads, tokens]).toEqual([1, []]);
  await wait(600);
  expect(tokens).toEqual(['token 2']);
});

test('on a slow line it goes on loading from one press to the next', async () => {
  Object.assign(vendor, { loads: 0, takes: 9000 });
  render(<Page />);
  const first = press();
  await wait(10_100);
  expect(first).toEqual(['']);
  const second = press();
  await wait(4000);
  expect(second).toEqual(['token 2']);
});

test('whoever closes the page while it loads is not told elsewhere that it failed', async () => {
  Object.assign(vendor, { loads: 0, takes: 1e9 });
  const page = render(<Page />);
  const tokens = press();
  await wait(6000);
  page.unmount();
  await wait(10_000);
  expect(tokens).toEqual([]);
});
