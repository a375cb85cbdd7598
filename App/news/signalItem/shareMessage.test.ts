/*
 * Checks the message for sharing a signal: its exact form with and without a coin, and the cut
 * that keeps it within 280 characters.
 */
import { expect, test } from 'vitest';
import type { Signal } from '../signals/types.ts';
import { getShareMessage } from './shareMessage.ts';

const site = 'https://vellarin.example';
const signalOf = (text: string, coin: object | null) =>
  ({
    id: '42',
    text,
    attributedAuthor: { user: { id: '1' }, signalTeam: { id: '7', name: 'Acme', slug: 'acme', coin } },
  }) as Signal;
const coin = { id: 'xyz', symbol: 'XYZ', name: 'Xyzcoin' };

test('a short text is quoted whole, with its coin and its link', () => {
  const { message, subject } = getShareMessage(signalOf('Hello', coin), site);
  expect(message).toBe(`"Hello"\n\nvia @tovra_app\n\n#XYZ $XYZ\n${site}/coin/XYZ/signal/42`);
  expect(subject).toBe(`Xyzcoin on Tovra Signal: ${message}`);
});

// Without a coin the tag is empty, so the bare `#` and `$` stay in the message.
test('a team without a coin has a page of its own', () => {
  const { message } = getShareMessage(signalOf('Hello', null), site);
  expect(message).toBe(`"Hello"\n\nvia @tovra_app\n\n# $\n${site}/team/acme/signal/42`);
});

test('a text that is too long is cut until all fits into a post', () => {
  // The message for an empty text is 73 characters long, quotes included; less 3 for the full
  // stops, 204 remain. A text of 204 stays whole, one of 205 is cut.
  const budget = 280 - getShareMessage(signalOf('', coin), site).message.length - 3;
  expect(getShareMessage(signalOf('x'.repeat(budget), coin), site).message).toContain(`"${'x'.repeat(budget)}"`);
  const { message } = getShareMessage(signalOf('x'.repeat(budget + 1), coin), site);
  expect(message).toHaveLength(280);
  expect(message).toContain('x..."');
  // The address alone exceeds 280, so the budget is negative and only the full stops are left of
  // the text.
  const long = getShareMessage(signalOf('xyz', coin), `https://${'a'.repeat(300)}`).message;
  expect(long.startsWith('"..."')).toBe(true);
});
