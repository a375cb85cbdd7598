/*
 * Starts an empty form for every stack, turns it into instructions and compares their keys with
 * those expected. A field added to or dropped from a stack shows up here.
 */
import { expect, test } from 'vitest';
import { getWireInstructions } from '../wireInstructions.ts';
import { startWireForm } from './flow.ts';
import { type WireStack, type WireStackName, wireStacks } from './stacks.ts';

const address = 'bank-account-address';
const intermediary = ['intermediary-bank-name', 'intermediary-bank-swift-code'];
/**
 * Expected of each wire, whatever its stack.
 */
const common = [
  'bank-account-name',
  'bank-account-number',
  'funds-transfer-type',
  'further-credit-account-name',
  'further-credit-account-number',
  'reference',
];

test.each<[WireStackName, string[]]>([
  ['DomesticUSDWireTransferStack', ['routing-number', address, 'beneficiary-address']],
  ['IntlUSDWireWithdrawStack', ['swift-code', address, 'beneficiary-address', ...intermediary]],
  ['IntlFiatWireWithdrawStack', ['swift-code', address, 'beneficiary-address', ...intermediary]],
  ['IntlGBPWireWithdrawStack', ['swift-code', address, 'beneficiary-address', ...intermediary]],
  ['IntlEURWireWithdrawStack', ['swift-code', address, 'beneficiary-address']],
  ['DomesticBRLWireWithdrawStack', ['tax-id-number', 'bank-branch-number', 'bank-code', 'bank-name']],
  ['IntlBRLWireWithdrawStack', ['swift-code', address, ...intermediary]],
  ['DomesticAUDWireWithdrawStack', ['bsb-number', 'beneficiary-address']],
  ['IntlAUDWireWithdrawStack', ['swift-code', address, 'beneficiary-address', ...intermediary]],
  ['DomesticARSWireWithdrawStack', ['swift-code', address, ...intermediary]],
])('%s tells the exchange what it expects of such a wire, even empty', (name, keys) => {
  // The wider type makes `coin` optional, so that it can be read from a stack that has none.
  const stack: WireStack = wireStacks[name];
  // CHF steps in for the one stack that leaves its coin to the route.
  const { coin = 'CHF', transferType } = stack;
  const sent = getWireInstructions(startWireForm(stack, { assetSymbol: 'CHF' }), transferType, coin);
  // The round trip through JSON drops keys whose value is undefined. Sorting makes their order
  // irrelevant.
  expect(Object.keys(JSON.parse(JSON.stringify(sent))).sort()).toEqual([...common, ...keys].sort());
});
