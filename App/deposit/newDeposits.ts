import { quietly } from '../core/requests/exchange.ts';
import type { Sendable } from '../core/requests/failureMeta.ts';
import { type Ask, settle, type Watch } from '../core/requests/outcome.ts';
import type { Dispatch, FailureAction, GetState } from '../core/requests/types.ts';
import { showFailure } from '../ui/banners/showFailure.ts';
import { CirclePaymentStatus } from '../wallet/enums.ts';
import { loadLatestTransactions } from '../wallet/history/pages.ts';
import { getRowKind } from '../wallet/history/rowKind.ts';
import type { WalletTransaction } from '../wallet/wallets/records.ts';
import { selectTransactionsBySymbolThunk } from '../wallet/wallets/selectors.ts';
import { getTovraTransactionId } from '../wallet/wallets/transactionId.ts';

interface Store {
  dispatch: Dispatch;
  getState: GetState;
}

const hasFailed = ({ data: { status } }: WalletTransaction) =>
  status === CirclePaymentStatus.FAILED || status === CirclePaymentStatus.CANCELLED;

/**
 * Remembers the deposits that a currency has now. `watch` asks, after one was sent, for what has come since: `judge` says
 * what that tells. One that has failed is none. `prepare` reads again what could not be read at first.
 */
export function watchDeposits({ dispatch, getState }: Store, coin: string) {
  const read = async () => {
    const answer = await dispatch(quietly(loadLatestTransactions(coin)));
    if (answer.error) return answer;
    return selectTransactionsBySymbolThunk(getState())(coin).filter((entry) => getRowKind(entry) === 'deposit');
  };
  const remember = () =>
    read().then((all) => (Array.isArray(all) ? new Set(all.map(getTovraTransactionId)) : undefined));
  let before = remember();
  const prepare = async () => {
    if (await before) return;
    before = remember();
    await before;
  };
  const findNew = async (): Promise<WalletTransaction[] | 'unknown' | FailureAction> => {
    const now = await read();
    if (!Array.isArray(now)) return now;
    const known = await before;
    if (!known) return 'unknown';
    return now.filter((deposit) => !known.has(getTovraTransactionId(deposit)) && !hasFailed(deposit));
  };
  const watch =
    (judge: (deposits: WalletTransaction[]) => boolean | 'unknown'): Watch =>
    async () => {
      await prepare();
      return async () => {
        const found = await findNew();
        return Array.isArray(found) ? judge(found) : found;
      };
    };
  return { watch, prepare };
}

/**
 * For money that the user sends by himself, of which the exchange is only told. Nothing leaves the account by that, so a
 * page without an answer stays as it is. But money that comes once shall be announced once: the history tells whether the
 * exchange has heard of it, after a lost answer and before the next try. True once it has.
 */
export function createAnnouncer(store: Store, coin: string) {
  const { watch } = watchDeposits(store, coin);
  /** What was sent without an answer, and the question that may still tell. */
  let unanswered: { size: number; ask: Ask } | undefined;
  return async (size: number, request: Sendable<unknown>): Promise<boolean> => {
    if (unanswered?.size === size && (await unanswered.ask('unknown')) === true) return true;
    let ask: Ask | undefined;
    const look = async () => {
      ask = await watch((deposits) => deposits.some(({ data }) => data.size === size))();
      return ask;
    };
    // The page stays open after silence: without knowing what was there, the next press would announce it twice.
    const { outcome, result } = await settle(store.dispatch, request, look, { isPatient: true });
    if (outcome === 'unsent') return false;
    unanswered = outcome === 'unknown' && ask ? { size, ask } : undefined;
    if (outcome === 'unknown' && result?.error) showFailure(result);
    return outcome === 'accepted';
  };
}
export type Announce = ReturnType<typeof createAnnouncer>;
