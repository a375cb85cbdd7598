import { expect, test } from 'vitest';
import { lookUp } from './data.ts';

test('a word from outside finds only what a record holds itself', () => {
  const found = ['BTC', 7, 'constructor', '__proto__', null].map((word) =>
    lookUp({ BTC: 'Bitcoin', 7: 'seven' }, word),
  );
  expect(found).toEqual(['Bitcoin', 'seven', undefined, undefined, undefined]);
});
