import { useEffect, useState } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { askForPrice, type QuoteAnswer, type QuoteWish, readEverySecond } from '../quotes/follow.ts';
import type { OtcQuote } from '../quotes/types.ts';
import { isSameWish } from './amounts.ts';

/** `answer` belongs to `wish`, this very record: a new price for the same is a new wish. */
interface Run {
  wish: QuoteWish | null;
  answer?: QuoteAnswer;
}

/**
 * Keeps a price for what the user wishes now. With any change of that the old one is gone at once, and whatever is still
 * told of it counts for nothing. Null asks for nothing.
 */
export function useQuickTradeQuote(wish: QuoteWish | null) {
  const dispatch = useAppDispatch();
  const [run, setRun] = useState<Run>({ wish });
  if (!isSameWish(run.wish, wish)) setRun({ wish });

  const asked = run.wish;
  useEffect(() => {
    if (!asked) return;
    return askForPrice(dispatch, asked, (answer) =>
      setRun((current) => (current.wish === asked ? { wish: asked, answer } : current)),
    );
  }, [dispatch, asked]);

  return {
    quote: run.answer?.quote,
    /** Why there is no price, in the exchange's words, where it gave any. */
    refusal: run.answer?.refusal,
    hasFailed: !!run.answer && !run.answer.quote,
    /** Until there is a price, or none to be had. */
    isWaiting: !!run.wish && !run.answer,
    refresh: () => setRun((current) => ({ wish: current.wish && { ...current.wish } })),
  };
}

/** Watches a priced quote. Gives it back once it can no longer be accepted. */
export function usePollQuoteStatus(quoteId: OtcQuote['id'] | ''): OtcQuote | undefined {
  const dispatch = useAppDispatch();
  const [expired, setExpired] = useState<OtcQuote>();
  useEffect(() => {
    if (quoteId === '') return;
    return readEverySecond(dispatch, quoteId, (quote) => {
      if (!quote?.expired) return false;
      setExpired(quote);
      return true;
    });
  }, [dispatch, quoteId]);
  return expired?.id === quoteId ? expired : undefined;
}
