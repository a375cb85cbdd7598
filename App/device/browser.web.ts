import type { BrowserOptions } from './browser.ts';

export type { BrowserOptions };

export async function openBrowser(url: string, _options?: BrowserOptions): Promise<void> {
  window.open(url, '_blank', 'noopener');
}
