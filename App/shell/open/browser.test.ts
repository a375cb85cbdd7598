/*
 * Pins down how addresses are encoded and which ones count as web pages.
 */
import { expect, test } from 'vitest';
import { encodeUrl, isWebPage } from './browser.ts';

// In the last row encodeURI turns %25 into %2525, which must come back as %25.
test.each([
  ['https://a.b/two words?q=ü', 'https://a.b/two%20words?q=%C3%BC'],
  ['https://a.b/c/d#e/f?g', 'https://a.b/c/d#e%2Ff%3Fg'],
  ['https://a.b/100%25?x=%C3%BC#e%2Ff', 'https://a.b/100%25?x=%C3%BC#e%2Ff'],
])('%s is opened as %s', (url, expected) => expect(encodeUrl(url)).toBe(expected));

test.each([
  ['https://a.b', true],
  ['/news/1', true],
  ['javascript:alert(1)', false],
  ['file:///etc/hosts', false],
])('%s is a web page: %s', (url, expected) => expect(isWebPage(url)).toBe(expected));
