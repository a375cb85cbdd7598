import { useEffect, useEffectEvent } from 'react';
import { useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectCoinSearchModalResults } from '../../markets/coinSearch/selectors.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { selectFiatCoin } from '../../markets/marketsTab/figures.ts';
import { selectModalLoad, useModalCoinSearch } from './useModalCoinSearch.ts';
import { type PairSelectorProps, usePairSelector } from './usePairSelector.ts';

export interface AllBasesSelectorProps extends PairSelectorProps {
  /** Puts the portfolio's own currency first, whatever is searched for. */
  prependDefaultFiat?: boolean;
}

/** Any coin can be the base. */
export function AllBasesSelector({ prependDefaultFiat = false, renderControl, ...pair }: AllBasesSelectorProps) {
  const { getState } = useAppStore();
  const { loadMore, restart, search } = useModalCoinSearch();
  const start = useEffectEvent(restart);
  useEffect(() => start(), []);

  const { open, selectedCoinPair } = usePairSelector(pair, {
    dataSelector: (state: RootState): Coin[] => {
      const fiat = prependDefaultFiat ? selectFiatCoin(state) : undefined;
      const first = fiat && fiat.id !== pair.coinId ? [fiat] : [];
      return [
        ...first,
        ...selectCoinSearchModalResults(state).filter(({ id }) => id !== pair.coinId && id !== fiat?.id),
      ];
    },
    onEndReached: loadMore,
    onSearchChangeText: search,
    selectLoad: selectModalLoad,
  });
  return renderControl({
    onPress: () => {
      // Other pages search in the same place, and so does the list itself.
      if (selectModalLoad(getState(), '') === 'idle') restart();
      open();
    },
    selectedCoinPair,
  });
}
