import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentType } from 'react';
import { expect, test, vi } from 'vitest';
import { showScreen } from '../../core/store/showScreen.tsx';
import { startApp } from '../../core/store/startApp.ts';
import type { WebViewProps } from '../../device/WebView';
import { NewsArticleView } from './NewsArticleView.tsx';

// A browser's frame does not tell of failures.
const phone = vi.hoisted(() => ({ page: {} as WebViewProps }));
vi.mock('../../device/WebView', () => ({
  WebView: (props: WebViewProps) => {
    phone.page = props;
    return <div title="article" />;
  },
}));

test('an article that could not be loaded can be asked for again', async () => {
  const newsItem = { id: '1', title: 'News', url: 'https://news.example/1' };
  const app = startApp(async () => new Response());
  await showScreen(app, 'News Article', { 'News Article': NewsArticleView as ComponentType }, { newsItem });
  act(() => {
    phone.page.onError?.();
    phone.page.onLoadEnd?.(undefined as never);
  });
  expect(screen.queryByTitle('article')).toBeNull();
  fireEvent.click(screen.getByRole('button', { name: 'Retry' }));
  screen.getByTitle('article');
});
