import { useRef, useState } from 'react';
import { getOutcome } from '../../core/requests/outcome.ts';
import type { Dispatch, FailureAction, ResultAction } from '../../core/requests/types.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { shouldFetchNextByCursor } from '../../markets/exchanges/keys.ts';
import { appEvents } from '../../shell/open/events.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { getCoinWatches } from '../coinWatches/actions.ts';
import {
  addTransaction,
  deleteTransaction,
  getTransactions,
  loadMoreTransactions,
  type TransactionFields,
  updateTransaction,
} from '../portfolios/actions.ts';
import { selectSelectedPortfolioId } from '../portfolios/selectors.ts';
import type { Transaction } from '../portfolios/types.ts';
import { toTime } from './dates.ts';

interface Options {
  coinId: string;
  /** Of the stored transaction that is being edited. */
  transactionId?: string;
}

export interface TransactionRequests {
  isSaving: boolean;
  /** Either way `leave` is called once the server has said yes. */
  save: (fields: TransactionFields, leave: () => void) => void;
  remove: (leave: () => void) => void;
}

type Ending = Pick<ResultAction, 'error'>;

const isGone = ({ payload }: FailureAction) => payload.name === 'ApiError' && payload.status === 404;

const reload = (dispatch: Dispatch) => {
  void dispatch(getCoinWatches());
  appEvents.emit('transactionHistoryChanged');
};

/**
 * Adds, changes and deletes a transaction, for every tab of the form. Whatever fails leaves the form as it is; the banner
 * comes from the store. One request at a time: a press meanwhile does nothing.
 */
export function useTransactionRequests({ coinId, transactionId }: Options): TransactionRequests {
  const { tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  /** Once deleted on another phone, it is no longer selected. What was entered for it belongs to none of the others. */
  const [openedIn] = useState(() => selectSelectedPortfolioId(getState()));
  const isBusy = useRef(false);
  const [isSaving, setIsSaving] = useState(false);
  /** What was sent without an answer. Once found, it is known by its id: a change of it may have lost its answer, too. */
  const unanswered = useRef<{ fields: TransactionFields; storedId?: string }>(undefined);

  const run = async (request: (portfolioId: string) => Promise<Ending>, leave: () => void) => {
    if (isBusy.current) return false;
    isBusy.current = true;
    setIsSaving(true);
    const { error } = await request(openedIn || selectSelectedPortfolioId(getState()));
    // What failed may have been stored all the same. Whoever gives up, or has closed the form, sees it.
    reload(dispatch);
    if (error) {
      isBusy.current = false;
      setIsSaving(false);
      return false;
    }
    leave();
    return true;
  };

  /** The id of what an unanswered request has stored; null when there is none, nothing when nobody can tell. */
  const findStored = async ({ dateTransacted, quantity }: TransactionFields, portfolioId: string) => {
    const time = Date.parse(dateTransacted);
    const timeOf = (transaction: Transaction) => toTime(transaction.dateTransacted).getTime();
    const query = { portfolioId, coinId, limit: 100 };
    let page = await dispatch(getTransactions(query));
    for (;;) {
      if (page.error) return undefined;
      const { cursor, results } = page.payload;
      const stored = results.find((one) => one.quantity === quantity && Math.abs(timeOf(one) - time) < 1000);
      if (stored) return stored.id;
      // The newest come first.
      const next = results.every((one) => timeOf(one) < time - 1000) ? undefined : shouldFetchNextByCursor(cursor);
      if (!next) return null;
      page = await dispatch(loadMoreTransactions({ ...query, cursor: next }));
    }
  };

  /** Without an answer, nobody knows whether it was stored. If it was, the next try changes it and adds no second one. */
  const add = async (fields: TransactionFields, portfolioId: string): Promise<Ending> => {
    const last = unanswered.current;
    if (last) {
      const storedId = last.storedId ?? (await findStored(last.fields, portfolioId));
      if (storedId === undefined) return { error: true };
      if (storedId !== null) {
        last.storedId = storedId;
        return dispatch(updateTransaction({ ...fields, portfolioId, transactionId: storedId }));
      }
    }
    const outcome = await dispatch(addTransaction({ ...fields, portfolioId }));
    if (getOutcome(outcome) === 'unknown') unanswered.current = { fields };
    else if (!outcome.error) unanswered.current = undefined;
    return outcome;
  };

  return {
    isSaving,
    save: async (fields, leave) => {
      if (transactionId) {
        await run((portfolioId) => dispatch(updateTransaction({ ...fields, portfolioId, transactionId })), leave);
      } else if (await run((portfolioId) => add(fields, portfolioId), leave)) {
        showVLBanner({ message: tLegacy('coin_form_transaction_added') });
      }
    },
    remove: async (leave) => {
      if (!transactionId) return;
      await run(async (portfolioId) => {
        const outcome = await dispatch(deleteTransaction({ coinId, portfolioId, transactionId }));
        // Deleted already, by a try whose answer was lost or on another phone.
        return outcome.error && isGone(outcome) ? { ...outcome, error: undefined } : outcome;
      }, leave);
    },
  };
}
