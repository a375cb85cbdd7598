import { useRef, useState } from 'react';
import type { FailureAction, ResultAction } from '../../core/requests/types.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { appEvents } from '../../shell/open/events.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { getCoinWatches } from '../coinWatches/actions.ts';
import {
  addTransaction,
  deleteTransaction,
  getTransactions,
  type TransactionFields,
  updateTransaction,
} from '../portfolios/actions.ts';
import { selectSelectedPortfolioId } from '../portfolios/selectors.ts';
import { toTime } from './dates.ts';

interface Options {
  coinId: string;
  /** Of the stored transaction that is being edited. */
  transactionId?: string;
  /** Leaves the form, once the server has said yes. */
  leave: () => void;
}

const hasNoAnswer = ({ payload }: FailureAction) => payload.name === 'RequestError';

/**
 * Adds, changes and deletes a transaction of the selected portfolio. Whatever fails leaves the form as it is; the
 * banner comes from the store. One request at a time: a press meanwhile does nothing.
 */
export function useTransactionRequests({ coinId, transactionId, leave }: Options) {
  const { tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  const isBusy = useRef(false);
  const [isSaving, setIsSaving] = useState(false);
  const unanswered = useRef<TransactionFields>(undefined);

  const run = async (request: (portfolioId: string) => Promise<ResultAction>) => {
    if (isBusy.current) return false;
    isBusy.current = true;
    setIsSaving(true);
    const { error } = await request(selectSelectedPortfolioId(getState()));
    if (error) {
      isBusy.current = false;
      setIsSaving(false);
      return false;
    }
    void dispatch(getCoinWatches());
    appEvents.emit('transactionHistoryChanged');
    leave();
    return true;
  };

  /** Without an answer, nobody knows whether it was stored. If it was, the next try changes it and adds no second one. */
  const add = async (fields: TransactionFields, portfolioId: string): Promise<ResultAction> => {
    const last = unanswered.current;
    if (last) {
      const list = await dispatch(getTransactions({ portfolioId, coinId, limit: 100 }));
      if (list.error) return list;
      const time = Date.parse(last.dateTransacted);
      const stored = list.payload.results.find(
        ({ dateTransacted, quantity }) =>
          quantity === last.quantity && Math.abs(toTime(dateTransacted).getTime() - time) < 1000,
      );
      if (stored) return dispatch(updateTransaction({ ...fields, portfolioId, transactionId: stored.id }));
    }
    const outcome = await dispatch(addTransaction({ ...fields, portfolioId }));
    unanswered.current = outcome.error && hasNoAnswer(outcome) ? fields : undefined;
    return outcome;
  };

  return {
    isSaving,
    save: async (fields: TransactionFields) => {
      if (transactionId) {
        await run((portfolioId) => dispatch(updateTransaction({ ...fields, portfolioId, transactionId })));
      } else if (await run((portfolioId) => add(fields, portfolioId))) {
        showVLBanner({ message: tLegacy('coin_form_transaction_added') });
      }
    },
    remove: async () => {
      if (transactionId) {
        await run((portfolioId) => dispatch(deleteTransaction({ coinId, portfolioId, transactionId })));
      }
    },
  };
}
