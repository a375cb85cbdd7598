import { quietly } from '../../core/requests/exchange.ts';
import type { Watch } from '../../core/requests/outcome.ts';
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
  async (dispatch) => {
    const read = () => dispatch(quietly(getWhitelistedAddresses()));
    const before = await read();
    return async () => {
      if (before.error) return 'unknown';
      const now = await read();
      if (now.error) return now;
      const known = new Set(before.payload.result.map(({ id }) => id));
      return now.payload.result.some((entry) => !known.has(entry.id) && isMadeOf(entry));
    };
  };
