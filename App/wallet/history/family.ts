import { lookUp } from '../../core/data.ts';
import { normalizeIsoDate } from '../../core/dates.ts';
import type { History } from '../wallets/history.ts';
import type { WalletTransaction } from '../wallets/records.ts';
import { getTovraTransactionId } from '../wallets/transactionId.ts';

/** Coins that stand for the same money, whose histories are shown as one. */
const relatives: Readonly<Record<string, readonly string[]>> = {
  USD: ['USDC', 'TUSD'],
  BRZ: ['BRL'],
  BRL: ['BRZ'],
};

export const familyOf = (coin: string): readonly string[] => [coin, ...(lookUp(relatives, coin) ?? [])];

/** Of these only the latest entries are ever shown. */
export const hasOlderPages = (coin: string) => coin !== 'TUSD';

type Histories = Readonly<Record<string, History>>;

const timeOf = ({ time }: WalletTransaction) => Date.parse(normalizeIsoDate(time));

/** Newest first. A trade within the family stands in two of its histories, and here once. */
export function mergeHistories(histories: Histories, coin: string): WalletTransaction[] {
  const entries = new Map<string, WalletTransaction>();
  for (const member of familyOf(coin))
    for (const entry of Object.values(histories[member] ?? {})) {
      const id = getTovraTransactionId(entry);
      if (!entries.has(id)) entries.set(id, entry);
    }
  return [...entries.values()]
    .map((entry) => ({ entry, time: timeOf(entry) }))
    .sort((one, other) => other.time - one.time)
    .map(({ entry }) => entry);
}

/** In whose history an entry of the list is to be found. */
export const holderOf = (histories: Histories, coin: string, id: string): string =>
  familyOf(coin).find((member) => histories[member]?.[id]) ?? coin;
