import table from 'zengin-code';
import { lookUp } from '../../core/data.ts';

/** A bank or a branch. */
export interface BankEntry {
  code: string;
  name: string;
}

/** Objects put "1000" before "0001". */
const byCode = (entries: Record<string, BankEntry>) =>
  Object.values(entries).sort((a, b) => (a.code < b.code ? -1 : a.code > b.code ? 1 : 0));

export const banks: readonly BankEntry[] = byCode(table);
export const getBranches = (bankCode: string): readonly BankEntry[] => byCode(lookUp(table, bankCode)?.branches ?? {});

export function findBanks(items: readonly BankEntry[], searchTerm: string) {
  const term = searchTerm.trim().toLowerCase();
  return items.filter(({ code, name }) => name.toLowerCase().includes(term) || code.toLowerCase().includes(term));
}
