import { expect, test } from 'vitest';
import { getShareText, type ScreenshotOptions } from './takeScreenshot.ts';

const coins = [{ symbol: 'BTC' }, { symbol: 'iota', displaySymbol: 'MIOTA' }];

test.each<[ScreenshotOptions | undefined, string]>([
  [undefined, 'via @tovra_app\n\n#crypto #bitcoin'],
  [{ coins, message: 'Look' }, 'via @tovra_app\n\n#crypto #BTC #MIOTA'],
  [{ coins: [], message: 'Look' }, 'Look'],
])('a picture that is shared with %j says what it shows', (options, text) => {
  expect(getShareText(options)).toBe(text);
});
