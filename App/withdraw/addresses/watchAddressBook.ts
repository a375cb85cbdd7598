import { quietly } from '../../core/requests/exchange.ts';
import { compare, type Read, type Watch } from '../../core/requests/outcome.ts';
import type { FailureAction, Thunk } from '../../core/requests/types.ts';
import { getWhitelistedAddresses } from '../../wallet/wallets/actions.ts';
import type { SavedAddress } from '../../wallet/wallets/records.ts';

/** Whether a saved address says all that was sent. The exchange may add to a bank's details. */
export const isSameAddress = (saved: unknown, sent: unknown): boolean =>
  typeof sent === 'object' && sent !== null
    ? typeof saved === 'object' &&
      saved !== null &&
      Object.entries(sent).every(([key, value]) => isSameAddress((saved as Record<string, unknown>)[key], value))
    : (saved ?? '') === (sent ?? '');

export const readAddressBook = (): Thunk<Promise<SavedAddress[] | FailureAction>> => async (dispatch) => {
  const book = await dispatch(quietly(getWhitelistedAddresses()));
  return book.error ? book : book.payload.result;
};

/**
 * Whether something has been saved, by what has come into the address book since. Names may be given twice: as long as
 * the book is not known, an old entry would pass for the new one, and the next withdrawal would go there. `first` may have
 * begun with the page.
 */
export const watchAddressBook =
  (isMadeOf: (entry: SavedAddress) => boolean, first?: Read<SavedAddress[]>): Thunk<ReturnType<Watch>> =>
  (dispatch) =>
    compare(
      () => dispatch(readAddressBook()),
      (now, before) => {
        const known = new Set(before.map(({ id }) => id));
        return now.some((entry) => !known.has(entry.id) && isMadeOf(entry));
      },
      first,
    )();
