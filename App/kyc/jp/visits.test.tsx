import { act, cleanup } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import type { WebViewProps } from '../../device/WebView';
import { JpKycWebView } from './JpKycWebView.tsx';
import { handOverScript } from './scripts.ts';
import { VisitedSiteCleaner } from './VisitedSiteCleaner.tsx';
import { readVisit } from './visits.ts';

const phone = vi.hoisted(() => ({ onOpen: (_page: WebViewProps) => {} }));
vi.mock('../../device/WebView', async () => {
  const { useEffect } = await import('react');
  return {
    WebView: (props: WebViewProps) => {
      useEffect(() => phone.onOpen(props), []);
      return null;
    },
  };
});

const site = 'https://tovra.test';
const Check = () => <JpKycWebView url={`${site}/jp/kyc?lng=ja`} token="session" onUserFinish={() => {}} />;
const nextPage = () =>
  new Promise<WebViewProps>((resolve) => {
    phone.onOpen = resolve;
  });

test("a session that the app's end has left on the exchange's site is gone after the next start", async () => {
  const visit = nextPage().then(readVisit);
  await showScreen(startApp(), 'Check', { Check });
  expect(await visit).toBe(site);
  // Nothing more runs when an app is ended.
  cleanup();

  const opened = nextPage();
  await showScreen(startApp(), 'Start', { Start: VisitedSiteCleaner });
  const { source, onMessage } = await opened;
  const { baseUrl, html } = source as { baseUrl: string; html: string };
  expect(baseUrl).toBe(site);
  const held = new Set(['authToken', 'deviceId', 'theme']);
  const run = new Function('localStorage', 'window', /<script>(.*)<\/script>/s.exec(html)?.[1] ?? '');
  const postMessage = (text: string) => onMessage?.(text, site);
  await act(async () =>
    run({ removeItem: (key: string) => held.delete(key) }, { ReactNativeWebView: { postMessage } }),
  );
  expect([...held]).toEqual(['theme']);
  expect(await readVisit()).toBeFalsy();
});

test('the check may use the camera', async () => {
  const opened = nextPage();
  await showScreen(startApp(), 'Check', { Check });
  expect((await opened).isFilming).toBe(true);
});

test('a build without the address of the web site hands over nothing', () => {
  expect(handOverScript('/jp/kyc?lng=ja', { deviceId: 'phone', authToken: 'session' })).toBe('');
});
