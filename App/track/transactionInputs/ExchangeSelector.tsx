import { useFocusEffect } from '@react-navigation/native';
import { type ReactNode, useCallback, useEffect, useEffectEvent, useRef } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { fetchAllExchangeCoinPairs, getExchanges } from '../../markets/exchanges/actions.ts';
import {
  selectExchangeSelectorCursor,
  selectExchangeSelectorQuery,
  selectThunkGetExchangeById,
  selectThunkGetExchangePairBaseIds,
} from '../../markets/exchanges/selectors.ts';
import type { Exchange, ExchangesQuery } from '../../markets/exchanges/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { getListLoad, type SelectionSheetParams } from '../selection/types.ts';
import { getLoadedExchanges, isListFor, isSameQuery } from './exchangeList.ts';
import { usePushPage } from './usePushPage.ts';
import { useSharedRun } from './useSharedRun.ts';

interface Props {
  coinId: string;
  /** Empty for the global average. */
  exchangeId?: string;
  /** Only exchanges that trade the coin against this one. */
  baseCoinId?: string;
  /** The other coin of the pair that the host shows. An exchange whose pairs cannot be loaded is then not kept. */
  pairBaseId?: string;
  /** Also exchanges that do not trade the coin. */
  allExchangesForCoin?: boolean;
  includeDisabledSymbols?: boolean;
  includeEnabledSymbols?: boolean;
  disableGlobalAverage?: boolean;
  /** With `disableGlobalAverage`: the first exchange is chosen when none is. */
  defaultToFirstExchange?: boolean;
  /** `isByItself`: the one that was chosen before comes back. */
  updateExchangeId: (exchangeId: string, isByItself?: boolean) => unknown;
  renderControl: (control: { onPress: () => void; selectedExchangeName: string }) => ReactNode;
  /** Of the sheet's header. */
  showBackButton?: boolean;
  showDismissButton?: boolean;
}

/** Lets the user choose where a price comes from, in a control that the host draws. */
export function ExchangeSelector({
  coinId,
  exchangeId = '',
  baseCoinId,
  pairBaseId,
  allExchangesForCoin = false,
  includeDisabledSymbols = true,
  includeEnabledSymbols = true,
  disableGlobalAverage = false,
  defaultToFirstExchange = false,
  updateExchangeId,
  renderControl,
  showBackButton = true,
  showDismissButton = true,
}: Props) {
  const { t, tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  const push = usePushPage();
  const hasLoaded = useRef(false);
  const selected = useAppSelector(selectThunkGetExchangeById)(exchangeId);
  const globalAverage: Exchange = { id: '', name: tLegacy('coin_form_global_average') };

  const query: ExchangesQuery = {
    allExchanges: allExchangesForCoin,
    baseCoinId,
    coinId,
    includeDisabledSymbols,
    includeEnabledSymbols,
  };
  const load = async (page: Pick<ExchangesQuery, 'cursor' | 'searchTerm'> = {}, isPressed = true) => {
    const wanted = { ...query, ...page };
    if (!isSameQuery(wanted, selectExchangeSelectorQuery(getState())))
      await dispatch(unaskedUnless(isPressed, getExchanges(wanted)));
    return Boolean(selectExchangeSelectorCursor(getState()).hasMore);
  };
  const getSearchTerm = () => selectExchangeSelectorQuery(getState()).searchTerm;
  const loadMore = useSharedRun(async () => {
    const { hasMore, next } = selectExchangeSelectorCursor(getState());
    return hasMore ? load({ cursor: next ?? undefined, searchTerm: getSearchTerm() }) : false;
  });

  const selectExchanges = (state: RootState): Exchange[] => [
    ...(disableGlobalAverage ? [] : [globalAverage]),
    ...getLoadedExchanges(state.exchanges.exchangeSelector, query),
  ];

  const latest = useRef({ exchangeId, pairBaseId, updateExchangeId });
  useEffect(() => {
    latest.current = { exchangeId, pairBaseId, updateExchangeId };
  });
  /** The last one that was known to trade the coin, until that is known of the picked one. */
  const former = useRef<string>(undefined);
  /** Without its pairs nobody knows whether there is a price: the exchange shown before comes back. */
  const check = async (pickedId: string) => {
    const { error } = await dispatch(fetchAllExchangeCoinPairs({ coinId, exchangeId: pickedId }));
    const now = latest.current;
    if (now.exchangeId !== pickedId) return;
    const formerId = former.current;
    former.current = undefined;
    const bases = selectThunkGetExchangePairBaseIds(getState())({ coinId, exchangeId: pickedId });
    const isLost = error && !bases.includes(now.pairBaseId ?? '');
    if (isLost && formerId !== undefined && formerId !== pickedId) void now.updateExchangeId(formerId, true);
  };
  const changeExchange = async (exchange?: Exchange) => {
    former.current = exchange?.id ? (former.current ?? exchangeId) : undefined;
    await updateExchangeId(exchange?.id ?? '');
    if (pairBaseId && exchange?.id) whenIdle(() => void check(exchange.id));
    AnalyticsLegacy.logEvent('Exchange Selected', {
      'Old Value': selected?.name ?? '',
      'New Value': exchange?.name ?? '',
    });
  };

  const refresh = useEffectEvent(async () => {
    // What is left of a search is no list to begin with.
    const isListed = selectExchanges(getState()).length >= 2 && !getSearchTerm();
    if (isListed && hasLoaded.current && includeDisabledSymbols) return;
    hasLoaded.current = true;
    await load({}, false);
    const [first] = selectExchanges(getState());
    if (disableGlobalAverage && defaultToFirstExchange && !exchangeId && first) void changeExchange(first);
  });
  // Opening the list takes the focus away, and must not call its load off.
  useFocusEffect(useCallback(() => void whenIdle(refresh), []));

  const open = () => {
    const sheet: SelectionSheetParams<Exchange> = {
      title: t('selectExchange'),
      listEmptyText: tLegacy('no_exchanges_found'),
      dataSelector: selectExchanges,
      getItemText: ({ name }) => name ?? '',
      getIsItemSelected: ({ id }) => id === exchangeId,
      keyExtractor: ({ id }) => id,
      onEndReached: loadMore,
      selectLoad: (state, text) =>
        getListLoad(isListFor(state.exchanges.exchangeSelector, query, text), 'exchanges', state),
      onRefresh: () => dispatch(getExchanges({ ...query, searchTerm: getSearchTerm() })),
      onSearchChangeText: (text, isPressed) => load({ searchTerm: text || undefined }, isPressed),
      onSelect: changeExchange,
      showBackButton,
      showDismissButton,
    };
    push('SelectionSheet', sheet);
  };

  return renderControl({
    onPress: open,
    selectedExchangeName:
      selected?.name ?? (disableGlobalAverage ? tLegacy('select_exchange') : (globalAverage.name ?? '')),
  });
}
