import { expect, test } from 'vitest';
import { WalletMethod } from '../../wallet/enums.ts';
import { getFirstNetwork, getQrCodeSize, isUsable } from './address.ts';

const { ARB, BSC, ERC20, ETH, SOL } = WalletMethod;

test.each<[WalletMethod[], WalletMethod[], WalletMethod | undefined]>([
  [[SOL, ERC20], [], ERC20],
  [[SOL], [], SOL],
  [[BSC, SOL], [BSC], SOL],
  [[BSC], [BSC], BSC],
  [[], [], undefined],
])('of %o without %o, %s comes first', (methods, disabled, first) => {
  expect(getFirstNetwork({ methods }, disabled)).toBe(first);
});

test.each<[string, WalletMethod | undefined, WalletMethod | undefined, boolean]>([
  ['a network of the coin', SOL, undefined, true],
  ['one that the exchange has given up', BSC, undefined, false],
  ['an unknown one', undefined, undefined, false],
  ["another than the NFT's", ARB, ETH, false],
  ["the NFT's", ETH, ETH, true],
])('an address on %s', (_, method, nftNetwork, usable) => {
  expect(isUsable({ address: 'x', method }, { methods: [ETH, ARB, SOL] }, nftNetwork)).toBe(usable);
});

test.each([
  [844, false, false, 265],
  [700, false, false, 220],
  [560, true, true, 104],
  [844, true, false, 199],
])('on a window %d high (tag: %s, small: %s) the code is %d wide', (height, hasTag, isSmall, size) => {
  expect(getQrCodeSize(height, hasTag, isSmall)).toBe(size);
});
