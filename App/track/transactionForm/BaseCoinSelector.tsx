import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffectEvent } from 'react';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectCoinSearchModalResults } from '../../markets/coinSearch/selectors.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { CoinLine } from '../addCoin/CoinLine.tsx';
import { selectPortfolioDefaultFiatCoin } from '../portfolios/selectors.ts';
import type { SelectionSheetParams } from '../selection/types.ts';
import { selectModalLoad, useModalCoinSearch } from '../transactionInputs/useModalCoinSearch.ts';
import { usePushPage } from '../transactionInputs/usePushPage.ts';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';

interface Props {
  baseCoinId?: string;
  onSelectBaseCoin: (coin: Coin) => void;
  renderControl: (control: { onPress: () => void; selectedBaseCoin: string }) => ReactNode;
}

/** Any coin can be paid with or received. The portfolio's own currency stands first, whatever is searched for. */
const selectBases = (state: RootState): Coin[] => {
  const fiat = selectPortfolioDefaultFiatCoin(state);
  const found = selectCoinSearchModalResults(state);
  return fiat ? [fiat, ...found.filter(({ id }) => id !== fiat.id)] : found;
};

export function BaseCoinSelector({ baseCoinId, onSelectBaseCoin, renderControl }: Props) {
  const { t, tLegacy } = useLocale();
  const push = usePushPage();
  const { loadMore, restart, search } = useModalCoinSearch();
  // Other pages search in the same place: whoever comes back finds the whole list again.
  const start = useEffectEvent(restart);
  // Opening the list takes the focus away, and must not call the search off.
  useFocusEffect(useCallback(() => void start(), []));

  const open = () => {
    const sheet: SelectionSheetParams<Coin> = {
      title: t('selectCoin'),
      dataSelector: selectBases,
      emptyItemsText: tLegacy('no_trading_pair'),
      getItemText: getCoinDisplaySymbol,
      getIsItemSelected: ({ id }) => id === baseCoinId,
      keyExtractor: ({ id }, index) => `${index}-${id}`,
      onEndReached: loadMore,
      onSearchChangeText: search,
      selectLoad: selectModalLoad,
      onSelect: onSelectBaseCoin,
      renderCustomItem: (coin) => <CoinLine coin={coin} />,
    };
    push('SelectionSheet', sheet);
  };
  return renderControl({ onPress: open, selectedBaseCoin: getCoinDisplaySymbol(useVLCoin(baseCoinId)) });
}
