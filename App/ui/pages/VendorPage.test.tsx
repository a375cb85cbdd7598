import { render } from '@testing-library/react';
import { Provider } from 'react-redux';
import { createStore } from 'redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { openUrl } from '../../device/links';
import { VendorPage } from './VendorPage.tsx';

interface PhonePage {
  onShouldStartLoadWithRequest: (request: { url: string; isTopFrame?: boolean }) => boolean;
  onNavigationStateChange: (state: { url: string; canGoBack: boolean }) => void;
}
const phone = vi.hoisted(() => ({ page: {} as unknown, stopLoading: vi.fn() }));
vi.mock('../../device/WebView', () => vi.importActual('../../device/WebView.tsx'));
vi.mock('../utils/useAndroidWebViewBack.ts', () => ({ useAndroidWebViewBack: () => () => {} }));
vi.mock('../../device/links', () => ({ openUrl: vi.fn() }));
vi.mock('react-native-webview', async () => {
  const { useImperativeHandle } = await import('react');
  return {
    WebView: ({ ref, ...props }: { ref: never }) => {
      phone.page = props;
      useImperativeHandle(ref, () => ({ stopLoading: phone.stopLoading }));
      return null;
    },
  };
});

const site = 'https://vendor.example';
const onEnd = vi.fn();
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
