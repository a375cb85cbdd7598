import { render } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { openUrl } from './links';
import { WebView, type WebViewProps } from './WebView.tsx';

interface PhonePage {
  originWhitelist: string[];
  setSupportMultipleWindows: boolean;
  onShouldStartLoadWithRequest: (request: { url: string }) => boolean;
}
const phone = vi.hoisted(() => ({ page: {} as unknown }));
vi.mock('./links', () => ({ openUrl: vi.fn() }));
vi.mock('react-native-webview', () => ({
  WebView: (props: unknown) => {
    phone.page = props;
    return null;
  },
}));
beforeEach(() => vi.clearAllMocks());

it.each<[string, { loads?: boolean; opens?: boolean }, Partial<WebViewProps>?]>([
  ['https://news.example/next', { loads: true }],
  ['mailto:editor@news.example', { opens: true }],
  ['tovra://withdraw_crypto?size=2.5&code=000001', {}],
  ['VELLARIN://withdraw_crypto', {}],
  ['solana:thief?amount=139', {}],
  ['tovra://withdraw_crypto', {}, { mayLoad: () => true }],
  ['mailto:artist@nft.example', {}, { isSealed: true }],
])('a page that leads to %s: %o', (url, { loads = false, opens = false }, props) => {
  render(<WebView source={{ uri: 'https://news.example/article' }} {...props} />);
  const page = phone.page as PhonePage;
  // Else the package, or Android, decides without asking.
  expect(page).toMatchObject({ originWhitelist: ['*'], setSupportMultipleWindows: false });
  expect(page.onShouldStartLoadWithRequest({ url })).toBe(loads);
  expect(vi.mocked(openUrl).mock.calls).toEqual(opens ? [[url]] : []);
});
