import { normalizeIsoDate } from '../../markets/dates.ts';
import type { SavedAddress } from '../../wallet/wallets/records.ts';

/** A coin's address, or the end of the account's number: the address of a bank is a record. */
export function describeAddress(address: SavedAddress['address']): string {
  if (typeof address === 'string') return address;
  const account = address?.['bank-account-number'];
  return account ? `***${String(account).slice(-4)}` : '';
}

/** From when a new address may be used; nothing for one that may be used now. */
export const getApprovalTime = ({ whitelisted, whitelistedAfter }: SavedAddress): string | undefined =>
  whitelisted || !whitelistedAfter ? undefined : normalizeIsoDate(whitelistedAfter);
