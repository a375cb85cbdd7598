import type { ReactNode } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import type { SelectionSheetParams } from '../selection/types.ts';
import { usePushPage } from './usePushPage.ts';
import { useVLCoin } from './useVLCoin.ts';

/** What a host gets to draw its own row or button with. */
export interface PairControl {
  onPress: () => void;
  /** "BTC/USD". */
  selectedCoinPair: string;
  isDisabled?: boolean;
}

export interface PairSelectorProps {
  coinId: string;
  /** The base chosen now. */
  baseCoinId?: string;
  /** `isByItself`: the user has not picked it, but the exchange trades no other one, or still this one. */
  onSelectCoinPair: (baseCoinId: string, isByItself: boolean) => void;
  renderControl: (control: PairControl) => ReactNode;
  /** Of the sheet's header. */
  showBackButton?: boolean;
  showDismissButton?: boolean;
}

type List = Pick<SelectionSheetParams<Coin>, 'dataSelector' | 'onEndReached' | 'onSearchChangeText' | 'selectLoad'>;

/** What every choice of a base coin shares, wherever its list comes from. */
export function usePairSelector(
  {
    coinId,
    baseCoinId,
    onSelectCoinPair,
    showBackButton = true,
    showDismissButton = true,
  }: Omit<PairSelectorProps, 'renderControl'>,
  list: List,
) {
  const { t, tLegacy } = useLocale();
  const { getState } = useAppStore();
  const push = usePushPage();
  const coin = useVLCoin(coinId);
  // The coin alone as long as the other one is not known.
  const symbolOf = (base?: Coin) => [coin, base].map(getCoinDisplaySymbol).filter(Boolean).join('/');

  const changePair = (base: Coin, isByItself: boolean) => {
    const old = selectCoinByIdThunk(getState())({ coinId: baseCoinId });
    onSelectCoinPair(base.id, isByItself);
    if (base.id === baseCoinId) return;
    AnalyticsLegacy.logEvent('Pair Selected', {
      'Old Value': `${coin?.symbol ?? ''}/${old?.symbol ?? ''}`,
      'New Value': `${coin?.symbol ?? ''}/${base.symbol}`,
    });
  };

  const open = () => {
    const sheet: SelectionSheetParams<Coin> = {
      ...list,
      title: t('selectTradingPair'),
      emptyItemsText: tLegacy('no_trading_pair'),
      getItemText: symbolOf,
      getIsItemSelected: ({ id }) => id === baseCoinId,
      keyExtractor: ({ id }, index) => `${index}-${id}`,
      onSelect: (base) => changePair(base, false),
      showBackButton,
      showDismissButton,
    };
    push('SelectionSheet', sheet);
  };

  return { changePair, open, selectedCoinPair: symbolOf(useVLCoin(baseCoinId)) };
}
