import { act, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import { holdAppState } from '../../device/testing.ts';
import { VLWebView } from './VLWebView.tsx';

const phone = vi.hoisted(() => ({ page: {} as Record<string, (event?: object) => void> }));
vi.mock('../../device/WebView', () => vi.importActual('../../device/WebView.tsx'));
vi.mock('react-native-webview', () => ({
  WebView: (props: never) => {
    phone.page = props;
    return <div title="page" />;
  },
}));

test('a page that Android has ended for want of memory is there again when its reader comes back to the app', async () => {
  const go = holdAppState();
  await go('active');
  const app = startApp(async () => new Response());
  await showScreen(app, 'VLWebView', { VLWebView: VLWebView as ComponentType }, { url: 'https://news.example/1' });
  act(() => phone.page.onRenderProcessGone?.({}));
  await go('background');
  expect(screen.queryByTitle('page')).toBeNull();
  await go('active');
  screen.getByTitle('page');
});
