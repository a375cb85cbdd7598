import table from 'zengin-code';
import { lookUp } from '../../core/data.ts';

/** A bank or a branch. */
export interface BankEntry {
  code: string;
  name: string;
  /** What a search looks through. */
  plainName: string;
}

/** As the table has them. */
const shortForms: [string | RegExp, string][] = [
  [/\s/g, ''],
  [/(銀行|支店)$/, ''],
  ['信用金庫', '信金'],
  ['信用組合', '信組'],
  ['労働金庫', '労金'],
  ['農業協同組合', '農協'],
  ['漁業協同組合', '漁協'],
];

/** The table has wide letters and short names. People type neither. */
const simplify = (text: string) =>
  shortForms.reduce((name, [long, short]) => name.replace(long, short), text.normalize('NFKC').toLowerCase());

/** Objects put "1000" before "0001". */
const byCode = (entries: Record<string, Pick<BankEntry, 'code' | 'name'>>): BankEntry[] =>
  Object.values(entries)
    .map(({ code, name }) => ({ code, name, plainName: simplify(name) }))
    .sort((a, b) => (a.code < b.code ? -1 : a.code > b.code ? 1 : 0));

export const banks: readonly BankEntry[] = byCode(table);
export const getBranches = (bankCode: string): readonly BankEntry[] => byCode(lookUp(table, bankCode)?.branches ?? {});

export function findBanks(items: readonly BankEntry[], searchTerm: string) {
  const term = simplify(searchTerm);
  return items.filter(({ code, plainName }) => plainName.includes(term) || code.includes(term));
}
