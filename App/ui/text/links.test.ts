/*
 * Checks how `findLinks` cuts a text, by joining its segments into one string again.
 */
import { expect, test } from 'vitest';
import { findLinks } from './links.ts';

/**
 * A link becomes `[text](address)` and the rest stays as it is, so a lost character shows up too.
 */
const marked = (text: string) =>
  findLinks(text)
    .map(({ text: part, address }) => (address ? `[${part}](${address})` : part))
    .join('');

test.each([
  ['No link here', 'No link here'],
  ['', ''],
  ['See https://a.test/x?y=1.', 'See [https://a.test/x?y=1](https://a.test/x?y=1).'],
  ['www.a.test, and more', '[www.a.test](https://www.a.test), and more'],
  ['(http://a.test)', '([http://a.test](http://a.test))'],
  ['https://a.test/b_(c)', '[https://a.test/b_(c)](https://a.test/b_(c))'],
])('%s', (text, expected) => expect(marked(text)).toBe(expected));
