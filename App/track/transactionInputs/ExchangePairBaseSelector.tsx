import { useEffect, useEffectEvent, useRef } from 'react';
import { unasked, unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { fetchAllExchangeCoinPairs, fetchExchangeCoinPairs } from '../../markets/exchanges/actions.ts';
import {
  selectThunkGetExchangeCoinPairsCursor,
  selectThunkGetExchangePairBaseIds,
} from '../../markets/exchanges/selectors.ts';
import { selectFiatCoin } from '../../markets/marketsTab/figures.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { getListLoad } from '../selection/types.ts';
import { type PairSelectorProps, usePairSelector } from './usePairSelector.ts';
import { useSharedRun } from './useSharedRun.ts';

export interface ExchangePairBaseSelectorProps extends PairSelectorProps {
  exchangeId?: string;
  /** Already when it appears, and not only after a change of exchange, a base that the exchange lacks is replaced. */
  autoSelectFirstValidBase?: boolean;
  disabled?: boolean;
}

/** The bases in which one exchange trades the coin. */
export function ExchangePairBaseSelector({
  exchangeId = '',
  autoSelectFirstValidBase = false,
  disabled = false,
  renderControl,
  ...pair
}: ExchangePairBaseSelectorProps) {
  const { coinId } = pair;
  const { dispatch, getState } = useAppStore();
  const searchTerm = useRef('');

  const selectBases = (state: RootState): Coin[] =>
    selectThunkGetExchangePairBaseIds(state)({ coinId, exchangeId }).flatMap(
      (id) => selectCoinByIdThunk(state)({ coinId: id }) ?? [],
    );
  const getCursor = () => selectThunkGetExchangeCoinPairsCursor(getState())({ coinId, exchangeId });
  const loadMore = useSharedRun(async () => {
    const cursor = getCursor();
    if (!cursor?.hasMore) return false;
    await dispatch(fetchExchangeCoinPairs({ coinId, exchangeId, cursor: cursor.next ?? undefined }));
    return Boolean(getCursor()?.hasMore);
  });

  const { changePair, open, selectedCoinPair } = usePairSelector(pair, {
    dataSelector: (state: RootState) =>
      selectBases(state).filter((coin) => getCoinDisplaySymbol(coin).toUpperCase().includes(searchTerm.current)),
    selectLoad: (state) =>
      getListLoad(
        selectThunkGetExchangeCoinPairsCursor(state)({ coinId, exchangeId }) !== undefined ||
          selectBases(state).length > 0,
        'exchanges',
        state,
      ),
    onEndReached: loadMore,
    onSearchChangeText: async (text) => {
      searchTerm.current = text.trim().toUpperCase();
      await dispatch(fetchExchangeCoinPairs({ coinId, exchangeId, searchTerm: text || undefined }));
      return Boolean(getCursor()?.hasMore);
    },
  });

  /** Its bases could not be loaded: they are settled as soon as anybody has asked again. */
  const isUnsettled = useRef(false);
  /** Keeps the base where the exchange trades it. An exchange that cannot be asked changes nothing. */
  const settle = useEffectEvent(() => {
    const bases = selectBases(getState());
    const base = bases.find(({ id }) => id === pair.baseCoinId) ?? bases[0];
    isUnsettled.current = false;
    if (base) changePair(base, true);
  });
  const isOpening = useRef(true);
  const start = useEffectEvent(() => {
    const isFirst = isOpening.current;
    isOpening.current = false;
    if (!exchangeId) {
      const fiat = selectFiatCoin(getState());
      if (!isFirst && fiat) changePair(fiat, true);
      return undefined;
    }
    let isWanted = true;
    const cancel = whenIdle(async () => {
      if (isFirst && !autoSelectFirstValidBase) {
        void dispatch(unasked(fetchExchangeCoinPairs({ coinId, exchangeId })));
        return;
      }
      const { error } = await dispatch(unaskedUnless(!isFirst, fetchAllExchangeCoinPairs({ coinId, exchangeId })));
      if (!isWanted) return;
      if (error) isUnsettled.current = true;
      else settle();
    });
    return () => {
      isWanted = false;
      cancel();
    };
  });
  // Begins anew for each exchange.
  useEffect(() => start(), [exchangeId]);
  const hasBases = useAppSelector(
    (state) => selectThunkGetExchangePairBaseIds(state)({ coinId, exchangeId }).length > 0,
  );
  useEffect(() => {
    if (hasBases && isUnsettled.current) settle();
  }, [hasBases]);

  return renderControl({
    onPress: () => {
      searchTerm.current = '';
      if (exchangeId && !hasBases) void dispatch(unasked(fetchAllExchangeCoinPairs({ coinId, exchangeId })));
      open();
    },
    selectedCoinPair,
    isDisabled: disabled || !exchangeId,
  });
}
