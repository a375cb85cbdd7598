import { quietly } from '../../core/requests/exchange.ts';
import { compare, type Watch } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { getWhitelistedAddresses } from '../../wallet/wallets/actions.ts';
import type { SavedAddress } from '../../wallet/wallets/records.ts';

/** Whether a saved address says all that was sent. The exchange may add to a bank's details. */
export const isSameAddress = (saved: unknown, sent: unknown): boolean =>
  typeof sent === 'object' && sent !== null
    ? typeof saved === 'object' &&
      saved !== null &&
      Object.entries(sent).every(([key, value]) => isSameAddress((saved as Record<string, unknown>)[key], value))
    : (saved ?? '') === (sent ?? '');

/**
 * Whether something has been saved, by what has come into the address book since. Names may be given twice: as long as
 * the book is not known, an old entry would pass for the new one, and the next withdrawal would go there.
 */
export const watchAddressBook =
  (isMadeOf: (entry: SavedAddress) => boolean): Thunk<ReturnType<Watch>> =>
  (dispatch) => {
    const read = async () => {
      const book = await dispatch(quietly(getWhitelistedAddresses()));
      return book.error ? book : book.payload.result;
    };
    return compare(read, (now, before) => {
      const known = new Set(before.map(({ id }) => id));
      return now.some((entry) => !known.has(entry.id) && isMadeOf(entry));
    })();
  };
