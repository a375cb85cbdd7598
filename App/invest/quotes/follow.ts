import { hasNoAnswer, isRefusal } from '../../core/requests/outcome.ts';
import { poll } from '../../core/requests/poll.ts';
import type { Dispatch } from '../../core/requests/types.ts';
import { getServerText } from '../../ui/banners/errors.ts';
import { readNumbers } from '../../wallet/readNumbers.ts';
import { getQuoteStatus, requestQuote } from './actions.ts';
import type { OtcQuote } from './types.ts';

/**
 * Reads a quote every second until `onRead` gives true; a read that failed hands over nothing. The user hears of the
 * first failure, and of the next one only after a read that went well. The result ends it: nothing is handed over after.
 */
export function readEverySecond(
  dispatch: Dispatch,
  quoteId: OtcQuote['id'],
  onRead: (quote: OtcQuote | undefined) => boolean,
): () => void {
  let hasEnded = false;
  let hasFailed = false;
  const stop = poll(
    1000,
    (signal) => dispatch(getQuoteStatus({ quoteId, signal, isQuiet: () => hasEnded || hasFailed || signal.aborted })),
    ({ error, payload }) => {
      hasFailed = !!error;
      const quote = error ? undefined : payload?.result;
      if (onRead(quote && readNumbers(quote, 'price', 'cost', 'proceeds'))) end();
    },
  );
  const end = () => {
    hasEnded = true;
    stop();
  };
  return end;
}

/** What a price is asked for. One of the two amounts is named, and the exchange works out the other. */
export interface QuoteWish {
  fromCoin: string;
  toCoin: string;
  size: number | null;
  proceedsSize: number | null;
}

/** A priced quote; or none, with the reason if the exchange has given one. */
export interface QuoteAnswer {
  quote?: OtcQuote;
  refusal?: string;
}

/** Milliseconds after which the answer may have got lost. */
const LOST = 5000;

/** Asks for a quote, once more if need be, and waits for its price. The result ends it: nothing is told after. */
export function askForPrice(dispatch: Dispatch, wish: QuoteWish, tell: (answer: QuoteAnswer) => void): () => void {
  let hasEnded = false;
  let isAnswered = false;
  let hasAskedAgain = false;
  let endReading: (() => void) | undefined;
  const ask = async (isFirst: boolean) => {
    const asked = await dispatch(requestQuote(wish));
    if (hasEnded || isAnswered) return;
    if (isFirst && asked.error && hasNoAnswer(asked.payload)) return askAgain();
    clearTimeout(again);
    // The other question may still bring a price.
    if (asked.error) return tell({ refusal: isRefusal(asked.payload) ? getServerText(asked) : undefined });
    isAnswered = true;
    const quoteId = asked.payload?.result?.quoteId;
    if (quoteId === undefined) return tell({});
    endReading = readEverySecond(dispatch, quoteId, (quote) => {
      if (quote && !quote.price && !quote.expired) return false;
      tell({ quote: quote?.price ? quote : undefined });
      return true;
    });
  };
  const askAgain = () => {
    if (hasAskedAgain) return;
    hasAskedAgain = true;
    clearTimeout(again);
    void ask(false);
  };
  const again = setTimeout(askAgain, LOST);
  void ask(true);
  return () => {
    hasEnded = true;
    clearTimeout(again);
    endReading?.();
  };
}
