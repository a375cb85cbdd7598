import { settle } from '../core/requests/outcome.ts';
import type { Dispatch, FailureAction, GetState, ResultAction } from '../core/requests/types.ts';
import { showVLErrorBanner } from '../ui/banners/banner.ts';
import { loadLatestTransactions } from '../wallet/history/pages.ts';
import { getRowKind } from '../wallet/history/rowKind.ts';
import type { WalletTransaction } from '../wallet/wallets/records.ts';
import { selectTransactionsBySymbolThunk } from '../wallet/wallets/selectors.ts';
import { getTovraTransactionId } from '../wallet/wallets/transactionId.ts';

interface Store {
  dispatch: Dispatch;
  getState: GetState;
}

/**
 * Remembers the deposits that a currency has now. `findNew` asks the exchange for one that fits and has come since: nothing
 * also when nobody can tell. `prepare` goes before what brings one: it reads again what could not be read at first.
 */
export function watchDeposits({ dispatch, getState }: Store, coin: string) {
  const read = async () => {
    const { error } = await dispatch(loadLatestTransactions(coin));
    if (error) return undefined;
    return selectTransactionsBySymbolThunk(getState())(coin).filter((entry) => getRowKind(entry) === 'deposit');
  };
  const remember = () => read().then((all) => all && new Set(all.map(getTovraTransactionId)));
  let before = remember();
  const prepare = async () => {
    if (await before) return;
    before = remember();
    await before;
  };
  const findNew = async (fits: (deposit: WalletTransaction) => boolean): Promise<WalletTransaction | undefined> => {
    const known = await before;
    if (!known) return undefined;
    return (await read())?.find((deposit) => !known.has(getTovraTransactionId(deposit)) && fits(deposit));
  };
  return { findNew, prepare };
}

/**
 * For money that the user sends by himself, of which the exchange is only told. Nothing leaves the account by that, so a
 * page without an answer stays as it is. But money that comes once shall be announced once: the history tells whether the
 * exchange has heard of it, after a lost answer and before the next try. True once it has.
 */
export function createAnnouncer(store: Store, coin: string) {
  const { findNew, prepare } = watchDeposits(store, coin);
  let unanswered: number | undefined;
  return async (size: number, send: () => Promise<ResultAction>): Promise<boolean> => {
    const isKnown = async () => !!(await findNew(({ data }) => data.size === size));
    if (unanswered === size && (await isKnown())) return true;
    const { outcome, result } = await settle(async () => {
      // After a lost answer the first announcement may be there already.
      if (unanswered === undefined) await prepare();
      return send();
    }, isKnown);
    if (outcome === 'unsent') return false;
    unanswered = outcome === 'unknown' ? size : undefined;
    if (outcome === 'unknown') showVLErrorBanner({ action: result as FailureAction });
    return outcome === 'accepted';
  };
}
export type Announce = ReturnType<typeof createAnnouncer>;
