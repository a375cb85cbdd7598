import { keyBy } from '../../core/data.ts';
import type { PortfolioSnapshot, WalletTransaction } from './records.ts';
import { getTovraTransactionId } from './transactionId.ts';

/** A coin's entries by transaction id, in the order in which they came. */
export type History = Record<string, WalletTransaction>;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Field by field: what the newer record leaves out stays. */
function merge<T>(old: T, newer: T): T {
  if (!isRecord(old) || !isRecord(newer)) return newer;
  const merged: Record<string, unknown> = { ...old };
  for (const [field, value] of Object.entries(newer)) merged[field] = merge(old[field], value);
  return merged as T;
}

/** An older page joins what is held; a first page takes its place. */
export function addPage(held: History, page: readonly WalletTransaction[], isOlder: boolean): History {
  const entries = keyBy(page, getTovraTransactionId);
  if (!isOlder) return entries;
  const history = { ...held };
  for (const [id, entry] of Object.entries(entries)) history[id] = merge<WalletTransaction>(held[id] ?? entry, entry);
  return history;
}

const mostPoints = 50;

/** What a small chart can show: some fifty points, with the first and the last among them. */
export function thinOut(snapshots: readonly PortfolioSnapshot[]): PortfolioSnapshot[] {
  const step = Math.max(1, Math.floor(snapshots.length / mostPoints));
  return snapshots.filter((_, index) => index % step === 0 || index === snapshots.length - 1);
}
