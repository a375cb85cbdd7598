import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { openUrl } from '../../device/links';
import { VendorPage } from './VendorPage.tsx';

interface PhonePage {
  onShouldStartLoadWithRequest: (request: { url: string; isTopFrame?: boolean }) => boolean;
  onNavigationStateChange: (state: { url: string; canGoBack: boolean }) => void;
}
const phone = vi.hoisted(() => ({ page: {} as unknown, stopLoading: vi.fn(), end: (_event: string) => {} }));
vi.mock('../../device/WebView', () => vi.importActual('../../device/WebView.tsx'));
vi.mock('../utils/useAndroidWebViewBack.ts', () => ({ useAndroidWebViewBack: () => () => {} }));
vi.mock('../../device/links', () => ({ openUrl: vi.fn() }));
vi.mock('react-native-webview', async () => {
  const { useImperativeHandle, useState } = await import('react');
  return {
    WebView: ({ ref, ...props }: { ref: never; [event: string]: unknown }) => {
      const [ended, setEnded] = useState<string>();
      phone.page = props;
      phone.end = (event) => {
        setEnded(event);
        (props[event] as (() => void) | undefined)?.();
      };
      useImperativeHandle(ref, () => ({
        stopLoading: phone.stopLoading,
        // Android's view stays white.
        reload: () => setEnded((event) => (event === 'onRenderProcessGone' ? event : undefined)),
      }));
      return ended ? null : 'Show your passport';
    },
  };
});

const site = 'https://vendor.example';
const onEnd = vi.fn();
afterEach(cleanup);
beforeEach(() => {
  vi.clearAllMocks();
  render(
    <Provider store={createStore(() => ({ settings: { theme: 'night' } }))}>
      <VendorPage
        url={`${site}/start`}
        findEnd={(address) => (address.startsWith('https://own.example/done') ? address : undefined)}
        onEnd={onEnd}
        isOwn={(address) => address.startsWith(`${site}/`)}
      />
    </Provider>,
  );
});
const asks = (url: string, isTopFrame?: boolean) =>
  (phone.page as PhonePage).onShouldStartLoadWithRequest({ url, isTopFrame });
const shows = (url: string) => (phone.page as PhonePage).onNavigationStateChange({ url, canGoBack: false });

it.each([
  [`${site}/next`, undefined, true, false],
  ['https://shop.example/', true, false, true],
  ['https://shop.example/', false, true, false],
  ['mybank://approve', true, false, true],
  // Banks ask for the approval from a frame.
  ['mybank://approve', false, false, true],
  ['about:srcdoc', false, true, false],
])('%s in the top frame (%s): loads %s, opens outside %s', (url, isTopFrame, loads, opensOutside) => {
  expect(asks(url, isTopFrame)).toBe(loads);
  expect(vi.mocked(openUrl).mock.calls).toEqual(opensOutside ? [[url]] : []);
});

it('tells the end once, whichever way the phone reports it', () => {
  const done = 'https://own.example/done?id=1';
  expect(asks(done)).toBe(false);
  // Android went there all the same: the answer came too late.
  for (const _ of [1, 2]) shows(done);
  expect(phone.stopLoading).toHaveBeenCalled();
  expect(asks('https://own.example/done?id=2')).toBe(false);
  expect(onEnd.mock.calls).toEqual([[done]]);
});

it('sees an end that the phone never asked about, and a foreign site once', () => {
  shows(`${site}/start`);
  for (const _ of [1, 2]) shows('https://shop.example/');
  expect(openUrl).toHaveBeenCalledTimes(1);
  shows('https://own.example/done');
  expect(onEnd).toHaveBeenCalledTimes(1);
});

it.each([
  ['an iPhone', 'onContentProcessDidTerminate'],
  ['Android', 'onRenderProcessGone'],
])('a page that %s ends for want of memory can be loaded again', (_, event) => {
  act(() => phone.end(event));
  fireEvent.click(screen.getByRole('button'));
  expect(screen.getByText('Show your passport')).toBeTruthy();
  expect(screen.queryByRole('alert')).toBeNull();
});

it('invites nobody to try again while the app takes the payment that was approved', () => {
  asks('https://own.example/done');
  act(() => phone.end('onRenderProcessGone'));
  expect(screen.queryByRole('alert')).toBeNull();
});
