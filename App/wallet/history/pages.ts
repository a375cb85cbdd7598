import type { ResultAction, Thunk } from '../../core/requests/types.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { getTransactions } from '../wallets/actions.ts';
import { selectEarliestTransactionTimeBySymbol } from '../wallets/selectors.ts';

const PAGE_SIZE = 50;

/** Loads of one coin's history that run side by side. */
interface Turn {
  isOlder: boolean;
  begun: Promise<unknown>;
  ended: Promise<unknown>;
}
const turns = new Map<string, Turn>();

/**
 * A first page drops what lies behind it, an older one joins what is there. At the same time they would leave a hole that
 * nothing ever fills: the later one waits, whoever asked for it.
 */
const loadPage =
  (coin: string, isOlder: boolean): Thunk<Promise<ResultAction>> =>
  (dispatch, getState) => {
    // Nobody waits for whoever was here before.
    const key = `${selectExchangeSession(getState())} ${coin}`;
    const last = turns.get(key);
    const isAlike = last?.isOlder === isOlder;
    const begun = (isAlike ? last.begun : last?.ended) ?? Promise.resolve();
    const page = begun.then(() =>
      dispatch(
        getTransactions(coin, PAGE_SIZE, isOlder ? selectEarliestTransactionTimeBySymbol(getState())[coin] : undefined),
      ),
    );
    const turn = { isOlder, begun, ended: Promise.all([isAlike && last.ended, page]) };
    turns.set(key, turn);
    turn.ended.then(() => {
      if (turns.get(key) === turn) turns.delete(key);
    });
    return page;
  };

/** The latest entries of a coin. Older ones are dropped: what comes next would not follow them. */
export const loadLatestTransactions = (coin: string) => loadPage(coin, false);

/** What happened before all that is known of a coin. */
export const loadOlderTransactions = (coin: string) => loadPage(coin, true);
