/*
 * Puts together the page of one market: a scrolling list of the coin's news, with the price, chart
 * and facts as its header, and a card of the user's holdings below it. The market's name comes
 * from the route and leads to the summary, the candles and the exchange's coin; the coin leads to
 * the tracker's id, and that to the news. Refreshing and retrying share one function, whose
 * progress also counts as loading for the chart. Notices about restrictions and open positions are
 * worked out once for each market name from the state of the store at that moment.
 */
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { INVEST_COIN_SCREEN } from '../../core/analytics/events.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectTokenizedStocksAllowed } from '../../core/tovraUser/selectors.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { selectCoinBySymbolUsingMapThunk } from '../../markets/coins/selectors.ts';
import { SignalItem } from '../../news/signalItem/SignalItem.tsx';
import { SignalList } from '../../news/signalItem/SignalList.tsx';
import { getCoinSignals, getNextCoinSignals } from '../../news/signals/actions.ts';
import { selectSignalFeedByCoinIdHasMoreThunk, selectSignalFeedByCoinIdThunk } from '../../news/signals/selectors.ts';
import type { Signal } from '../../news/signals/types.ts';
import { NonSupportedPositionModal } from '../../shell/open/NonSupportedPositionModal.tsx';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { Divider } from '../../ui/rows/Divider.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { usePaging } from '../../ui/utils/usePaging.ts';
import { selectBalancesMap } from '../../wallet/wallets/selectors.ts';
import { AdditionalInfoRequiredModal } from '../AdditionalInfoRequiredModal.tsx';
import { selectTovraCoinsMapBySymbol } from '../coins/selectors.ts';
import { getMarketCandles, getMarketSummary } from '../markets/actions.ts';
import { selectMarketByNameThunk } from '../markets/selectors.ts';
import { InvestHoldingsCard } from './InvestHoldingsCard.tsx';
import { MarketHead } from './MarketHead.tsx';
import { useMarketCandles, useMarketSummary } from './market.ts';
import { useCoins } from './useCoins.ts';
import { useTimeFrame } from './useTimeFrame.ts';

/**
 * This and Line stand outside the component to keep their identity between renders. A separator
 * defined inside would be a new component type each time, and React would mount the separators
 * anew.
 */
const keyOf = ({ id }: Signal) => id;
const Line = () => <Divider fullWidth={false} />;

/** One market of the exchange: its price, its coin, and what the user has of it. */
export function InvestCoinScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'Invest Coin Screen'>>();
  // A link can leave it out, or name several.
  const marketName = typeof params?.marketName === 'string' ? params.marketName : '';
  const dispatch = useAppDispatch();
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  // The setter is skipped here because the selector in MarketHead changes the time frame. Limit
  // and resolution say how many candles to ask for and how long each one is.
  const [timeFrame, , { limit, resolution }] = useTimeFrame();
  const market = useMarketSummary(marketName, timeFrame);
  // Until the summary has come, the part before the slash stands in for the base currency, so
  // 'BTC/USD' gives BTC and the title needn't wait.
  const [coin] = useCoins(market?.baseCurrency ?? marketName.split('/')[0]);
  const { candles, isLoading, hasFailed } = useMarketCandles(marketName, resolution, limit);

  // Empty until both the exchange's coin and the tracker's coin are known. The effect below then
  // asks for nothing, and it runs once an id appears.
  const trackerId = useAppSelector(selectCoinBySymbolUsingMapThunk)(coin && (coin.vellarinTicker || coin.id))?.id ?? '';
  const signals = useAppSelector(selectSignalFeedByCoinIdThunk)(trackerId);
  const hasMore = useAppSelector(selectSignalFeedByCoinIdHasMoreThunk)(trackerId);
  useEffect(() => {
    if (trackerId) dispatch(unasked(getCoinSignals({ coinId: trackerId })));
  }, [dispatch, trackerId]);
  // Returns undefined instead of a request when the feed has no more, so reaching the end of the
  // list then asks for nothing.
  const paging = usePaging(() => (hasMore ? dispatch(getNextCoinSignals({ coinId: trackerId })) : undefined));

  const [isRefreshing, setIsRefreshing] = useState(false);
  // Serves both the pull to refresh and the chart's retry button. It asks for the summary and the
  // candles side by side, with the resolution and limit now chosen, and leaves the news as it is.
  const refresh = async () => {
    setIsRefreshing(true);
    await Promise.all([
      dispatch(getMarketSummary(marketName)),
      dispatch(getMarketCandles(marketName, resolution, limit)),
    ]);
    // Comes after both requests, so the spinner stays until the slower one is done. The flag is
    // also passed to the chart as loading, which replaces the retry button with a skeleton if
    // there are no candles.
    setIsRefreshing(false);
  };
  // The modal is held here, while the function that opens it goes down through MarketHead to the
  // deposit button.
  const [isInfoNeeded, askForInfo, hideInfo] = useModalState();
  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader title={coin?.name} />
      <SignalList
        analyticsSourceKey={INVEST_COIN_SCREEN}
        data={signals}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <SignalItem item={item} analyticsSourceKey={INVEST_COIN_SCREEN} enableNavigateToCoinView />
        )}
        ItemSeparatorComponent={Line}
        ListHeaderComponent={
          <>
            <MarketHead
              {...{ marketName, market, coin, candles, askForInfo }}
              isLoading={isLoading || isRefreshing}
              onRetry={hasFailed ? refresh : undefined}
            />
            {signals.length > 0 && (
              <VLText role="heading" textStyle="H5" color={foreground} style={styles.news}>
                {t('tabs.news')}
              </VLText>
            )}
          </>
        }
        {...paging}
        onEndReachedThreshold={2.5}
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        style={styles.list}
      />
      <InvestHoldingsCard market={market} />
      <AdditionalInfoRequiredModal additionalInfoVisible={isInfoNeeded} hideAdditionalInfo={hideInfo} />
      <OpeningNotices key={marketName} marketName={marketName} />
    </SafeAreaScreen>
  );
}

/** What a user should know who holds this coin, or wants to. Told when the screen opens, and not later. */
function OpeningNotices({ marketName }: { marketName: string }) {
  const { t } = useLocale();
  const { getState } = useAppStore();
  // The initialiser runs once per mount and reads the store without subscribing, so a balance that
  // changes later brings up no notice. The caller keys this component by the market's name, which
  // is what makes the check run again for another market. The market must be in the store by then,
  // or there is no base currency to look up.
  const [{ symbol, isClosedToUser, hasPosition }] = useState(() => {
    const state = getState();
    const base = selectMarketByNameThunk(state)(marketName)?.baseCurrency ?? '';
    // A position shows as a difference between the total and the free balance: a total of 5 with 3
    // free counts as one, 5 with 5 free does not. A coin without a balance has none.
    const balance = selectBalancesMap(state)[base];
    return {
      symbol: base,
      isClosedToUser:
        !!selectTovraCoinsMapBySymbol(state)[base]?.tokenizedEquity && !selectTokenizedStocksAllowed(state),
      hasPosition: !!balance && balance.total !== balance.free,
    };
  });
  // Both notices can apply at once. The one on positions is held back while the restriction is
  // showing, so they appear one after the other.
  const [isRestrictionShown, , hideRestriction] = useModalState(isClosedToUser);
  const [isPositionShown, , hidePosition] = useModalState(hasPosition);
  return (
    // Each covers the view that it stands in: that is the page.
    <>
      <PromptModal
        visible={isRestrictionShown}
        titleText={t('tokenizedEquities.restrictions')}
        subText={t('tokenizedEquities.youWillNotBeAllowedToTradeCoinExceptToClosePosition', { coin: symbol })}
        buttonText={t('form.ok')}
        onButtonPress={hideRestriction}
      />
      <NonSupportedPositionModal visible={isPositionShown && !isRestrictionShown} dismiss={hidePosition} />
    </>
  );
}

/**
 * The list takes the height that the header and the holdings card leave over, so its last item
 * ends above the card and not behind it.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: space[24] },
  news: { marginTop: space[32], marginBottom: space[8], paddingHorizontal: edge.coin },
});
