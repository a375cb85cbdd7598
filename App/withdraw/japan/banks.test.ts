import { expect, test } from 'vitest';
import { banks, findBanks, getBranches } from './banks.ts';

test.each([
  ['三菱UFJ', '三菱ＵＦＪ'],
  ['みずほ銀行', 'みずほ'],
  ['ゆうちょ銀行', 'ゆうちょ'],
  ['paypay 銀行', 'ＰａｙＰａｙ'],
  ['三菱ＵＦＪ信託銀行', '三菱ＵＦＪ信託'],
  ['城南信用金庫', '城南信金'],
  ['0001', 'みずほ'],
  ['０００１', 'みずほ'],
])('who looks for %s finds %s', (term, name) => {
  expect(findBanks(banks, term).map((bank) => bank.name)).toContain(name);
});

test('a branch is found by its whole name', () => {
  expect(findBanks(getBranches('0001'), '上野支店')).toContainEqual(expect.objectContaining({ name: '上野' }));
});
