import { expect, test } from 'vitest';
import { getShortMessage } from './shareArticle.ts';

test.each([
  ['x'.repeat(225), 'x'.repeat(225)],
  ['x'.repeat(226), `${'x'.repeat(225)}...`],
  [`${'x'.repeat(224)}🚀🚀`, `${'x'.repeat(224)}...`],
  [undefined, ''],
])('a short message holds a title of up to 225 letters', (title, shown) =>
  expect(getShortMessage({ title, url: '' })).toBe(`${shown}\n\nvia @tovra_app\n\n`),
);
