import { normalizeIsoDate } from '../../core/dates.ts';
import { WalletMethod } from '../../wallet/enums.ts';
import type { SavedAddress } from '../../wallet/wallets/records.ts';

/** The end of an account's number. An IBAN is written in groups, and the last one may hold two characters. */
export const maskAccount = (account: unknown) => `***${String(account).replace(/\s/g, '').slice(-4)}`;

/** A coin's address, or the end of the account's number: the address of a bank is a record. */
export function describeAddress(address: SavedAddress['address']): string {
  if (typeof address === 'string') return address;
  const account = address?.['bank-account-number'];
  return account ? maskAccount(account) : '';
}

/** From when a new address may be used; nothing for one that may be used now. */
export const getApprovalTime = ({ whitelisted, whitelistedAfter }: SavedAddress): string | undefined =>
  whitelisted || !whitelistedAfter ? undefined : normalizeIsoDate(whitelistedAfter);

/** What is wrong with the name of a new entry, as a key of the catalogue. */
export function findNameFault(name: string | undefined, book: readonly SavedAddress[]): string | undefined {
  if (!name) return 'withdrawalAddresses.pleaseEnterAName';
  if (name.length < 4) return 'withdrawalAddresses.addressNameTooShort';
  if (name.length > 100) return 'withdrawalAddresses.addressNameTooLong';
  return book.some((one) => one.name === name) ? 'withdrawalAddresses.addressNameAlreadyExists' : undefined;
}

interface Destination {
  address: string;
  method?: string;
  hasTag?: boolean;
  methods: readonly string[];
}

/** Where one address serves many users, a tag tells them apart. */
export const takesTag = ({ address, method, hasTag, methods }: Destination): boolean =>
  (!!hasTag && method !== WalletMethod.BSC) || (methods.includes(WalletMethod.BEP2) && address.startsWith('b'));
