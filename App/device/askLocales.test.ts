import { afterEach, expect, test, vi } from 'vitest';
import { askLocales } from './askLocales.web.ts';

afterEach(() => void vi.restoreAllMocks());

test.each([
  ['de-AT', ['de', null, 'AT', ',']],
  ['zh-Hant-TW', ['zh', 'Hant', 'TW', '.']],
  ['fr', ['fr', null, null, ',']],
  // None that browsers know: they write as the machine does.
  ['en-US_POSIX', ['en', null, null, (1.1).toLocaleString().charAt(1)]],
])('a browser in "%s" tells language, script, region and decimal sign', (tag, expected) => {
  vi.spyOn(navigator, 'languages', 'get').mockReturnValue([tag]);
  const format = vi.spyOn(Number.prototype, 'toLocaleString');
  const [locale] = askLocales();
  expect([locale?.languageCode, locale?.languageScriptCode, locale?.regionCode]).toEqual(expected.slice(0, 3));
  // The app's start would wait for it.
  expect(format).not.toHaveBeenCalled();
  expect(locale?.decimalSeparator).toBe(expected[3]);
});
