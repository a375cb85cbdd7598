import { expect, test } from 'vitest';
import type { TOVRA_MFA } from '../../core/tovraUser/enums.ts';
import { type WirePage, type WireStack, type WireStackName, wireStacks } from './stacks.ts';
import { findFirstWirePage, findNextWirePage } from './way.ts';

/** All pages from the first to the code. */
function walk(name: WireStackName, { isSaving = false, mfa = 'totp' as TOVRA_MFA, isPicked = false } = {}) {
  const stack: WireStack = wireStacks[name];
  const whitelistAddressFlow = isPicked;
  const pages = [findFirstWirePage(stack, { toWhitelist: isSaving, whitelistAddressFlow })];
  while (stack.pages[pages.at(-1) ?? ''] !== 'code') {
    const page = stack.pages[pages.at(-1) ?? ''] as WirePage;
    pages.push(findNextWirePage(stack, page === 'savedAddress' ? 'name' : page, { isSaving, mfa }));
  }
  return pages.map((page) => stack.pages[page]).join(' ');
}

const intermediary = 'intermediaryBank intermediaryAddress';
const details = 'furtherCredit reference name';

test.each<[WireStackName, string]>([
  ['DomesticUSDWireTransferStack', `bank beneficiaryAddress ${details}`],
  ['IntlUSDWireWithdrawStack', `bank beneficiaryAddress ${intermediary} ${details}`],
  ['IntlFiatWireWithdrawStack', `bank beneficiaryAddress ${intermediary} ${details}`],
  ['IntlGBPWireWithdrawStack', `bank beneficiaryAddress ${intermediary} ${details}`],
  ['IntlEURWireWithdrawStack', `bank beneficiaryAddress ${details}`],
  ['DomesticBRLWireWithdrawStack', `bank brazilianTax ${details}`],
  ['DomesticAUDWireWithdrawStack', `bank beneficiaryAddress ${details}`],
  ['IntlAUDWireWithdrawStack', `bank beneficiaryAddress ${intermediary} ${details}`],
  ['DomesticARSWireWithdrawStack', `bank argentineTax ${details}`],
])('%s asks for the account, then how to confirm', (name, asked) => {
  expect(walk(name)).toBe(`${asked} terms review code`);
  expect(walk(name, { mfa: 'email' })).toBe(`${asked} terms review checkEmail code`);
  expect(walk(name, { isPicked: true })).toBe('savedAddress terms review code');
  expect(walk(name, { isSaving: true })).toBe(`${asked} terms code`);
  // Who saves one does not choose one.
  expect(walk(name, { isSaving: true, isPicked: true, mfa: 'email' })).toBe(`${asked} terms checkEmail code`);
});

test('wires to Brazil from abroad ask for the amount, and for a name only to save it', () => {
  const name = 'IntlBRLWireWithdrawStack';
  const asked = `bank ${intermediary} furtherCredit reference`;
  expect(walk(name)).toBe(`${asked} amount brazilianTax terms review code`);
  expect(walk(name, { isPicked: true })).toBe('savedAddress amount brazilianTax terms review code');
  expect(walk(name, { isSaving: true })).toBe(`${asked} name terms code`);
});
