/*
 * Checks the direction of a transfer and the naming of its ends.
 */
import { expect, test } from 'vitest';
import { getSourceText, getTransferType } from './transfer.ts';

test('a transfer has a direction only when one end lies outside', () => {
  expect(getTransferType('EXTERNAL', 'WALLET')).toBe('in');
  expect(getTransferType('WALLET', 'EXTERNAL')).toBe('out');
  expect(getTransferType('EXCHANGE', 'WALLET')).toBe('');
  // Equal ends are ruled out first; otherwise the external origin would make this "in".
  expect(getTransferType('EXTERNAL', 'EXTERNAL')).toBe('');
});

test.each([
  ['EXCHANGE', { id: 'k', name: 'Kraken' }, 'Kraken'],
  ['EXCHANGE', undefined, 'coin_form_global_average'],
  ['WALLET', undefined, 'wallet'],
  [undefined, undefined, 'unknown'],
] as const)('%s is named', (source, exchange, expected) => {
  // The translator hands back its key, so the expected words are keys, except for the exchange's
  // own name.
  expect(getSourceText(source, exchange, (key) => key)).toBe(expected);
});
