import { use, useEffect, useEffectEvent, useState } from 'react';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { getOutcome } from '../../core/requests/outcome.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { selectFiatCoin } from '../../markets/marketsTab/figures.ts';
import { selectHasErrored, selectIsLoading, selectOrderbookResults } from '../../markets/orderbooks/selectors.ts';
import type { OrderbookResults } from '../../markets/orderbooks/types.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { loadBook } from './loadBook.ts';

/** The store holds one book for the whole app. That of another pair says nothing about this one. */
function getBookOf(
  { book, requestParams }: Partial<OrderbookResults>,
  pair: { coinId: string; baseCoinId: string; exchangeId: string },
) {
  return requestParams && getCoinPairId(requestParams) === getCoinPairId(pair) ? book : undefined;
}

/** The orders and trades of the pair in view. They are asked for when a tab first shows them, and for each new pair. */
export function useOrderbook() {
  const { coinId, baseCoinId, exchangeId } = use(CoinViewContext);
  const dispatch = useAppDispatch();
  const results = useAppSelector(selectOrderbookResults);
  const isLoading = useAppSelector(selectIsLoading);
  const hasErrored = useAppSelector(selectHasErrored);
  const base = useAppSelector((state) => selectCoinByIdThunk(state)({ coinId: baseCoinId }));
  const fiat = useAppSelector(selectFiatCoin);
  const [isInitialView, setIsInitialView] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);

  const book = getBookOf(results, { coinId, baseCoinId, exchangeId });
  const load = async (isPressed = false) => {
    setIsInitialView(false);
    setHasFailed(false);
    if (!exchangeId) return;
    setHasFailed(
      getOutcome(await dispatch(unaskedUnless(isPressed, loadBook({ exchangeId, coinId, baseCoinId })))) === 'unknown',
    );
  };
  const loadFirst = useEffectEvent(() => void load());
  // Once for each pair.
  useEffect(() => whenIdle(loadFirst), [coinId, baseCoinId, exchangeId]);

  return {
    book,
    /** The exchange tells nothing of this pair. */
    isRefused: hasErrored && !hasFailed && !book,
    /** Given after a failure. */
    onRetry: hasFailed && !book ? () => void load(true) : undefined,
    /** Nothing has been asked for yet, or the answer is still to come. */
    isWaiting: isInitialView || isLoading,
    baseSymbol: (base ?? fiat)?.symbol.toUpperCase() ?? '',
  };
}
