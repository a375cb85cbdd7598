import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { COIN_ORDER_BOOK, COIN_TRADE_HISTORY } from '../../core/analytics/events.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { getCoinBanner, getCoinButtonBanner, getCoinById } from '../../markets/coins/actions.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { fetchExchangeCoinPairs } from '../../markets/exchanges/actions.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { useWithNotifications } from '../../shell/open/notificationPermission.ts';
import type { CoinViewParams } from '../../shell/open/routes.ts';
import { selectCoinPagePropertiesThunk } from '../../shell/open/screenTracking.ts';
import { HoldingsTab } from '../../track/history/HoldingsTab.tsx';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { Header } from '../../ui/headers/Header.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { getAlertsByCoin } from '../alerts/actions.ts';
import { CoinDetailsTab, type CoinDetailsTabHandle } from '../details/CoinDetailsTab.tsx';
import { loadBook } from '../exchangeTabs/loadBook.ts';
import { QuickAlertForm } from '../quickAlert/QuickAlertForm.tsx';
import { CoinViewContext } from './CoinViewContext.ts';
import { CoinViewTabs } from './CoinViewTabs.tsx';
import { DETAILS_TAB, HOLDINGS_TAB, TAB_ORDER } from './tabs.ts';
import { useCoinViewChoice } from './useCoinViewChoice.ts';
import { withCoinSymbolResolution } from './withCoinSymbolResolution.tsx';

/** Tells which page was viewed; `userRefreshed` when the user asked for newer figures. */
type LogPageView = (pageKey: string, userRefreshed?: boolean) => void;

/** Everything about one coin. */
function CoinScreen(params: CoinViewParams) {
  const { coinId = '', displayPriceInBase, timePeriod } = params;
  const { dispatch, getState } = useAppStore();
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { t, tLegacy } = useLocale();
  const details = useRef<CoinDetailsTabHandle>(null);
  const context = useCoinViewChoice(params, () => details.current?.refresh());
  const { baseCoinId, exchangeId } = context;

  const coin = useAppSelector((state) => selectCoinByIdThunk(state)({ coinId }));
  const exchange = useAppSelector((state) => selectThunkGetExchangeById(state)(exchangeId));
  const isRefreshTracked = useRemoteConfigValue('refreshTrackingEnabled') === true;
  const withNotifications = useWithNotifications();

  const openingTab = Number(params.initialTabIndex) || 0;
  const [tabIndex, setTabIndex] = useState(TAB_ORDER[openingTab] ? openingTab : 0);
  const [isLocked, setIsLocked] = useState(false);
  const [isAlertFormOpen, setIsAlertFormOpen] = useState(false);
  /** A link may name a coin that is no longer listed. */
  const [isMissing, setIsMissing] = useState(false);

  const logPageView: LogPageView = (pageKey, userRefreshed = false) => {
    if (userRefreshed && !isRefreshTracked) return;
    const properties = selectCoinPagePropertiesThunk(getState())(coinId, exchangeId);
    AnalyticsLegacy.logPageView(pageKey, { ...properties, ...(userRefreshed && { 'User Refreshed': true }) });
  };

  const checkIsListed = async () => {
    if (!exchangeId) return;
    const { error, payload } = await dispatch(unasked(fetchExchangeCoinPairs({ baseCoinId, coinId, exchangeId })));
    if (error || payload.results?.length) return;
    const exchangeName = selectThunkGetExchangeById(getState())(exchangeId)?.name ?? '';
    showVLBanner({ message: tLegacy('exchange_has_delisted', { exchangeName }) });
  };
  const loadRest = useEffectEvent(async () => {
    if (!coin) setIsMissing(!!(await dispatch(unasked(getCoinById({ coinId })))).error);
    void checkIsListed();
    const portfolioId = selectSelectedPortfolioId(getState());
    if (portfolioId) void dispatch(unasked(getAlertsByCoin({ coinId, portfolioId })));
  });
  useEffect(() => {
    if (!coinId) return;
    void dispatch(unasked(getCoinBanner({ coinId })));
    void dispatch(unasked(getCoinButtonBanner({ coinId })));
    return whenIdle(loadRest);
  }, [dispatch, coinId]);

  const toggleAlertForm = () => {
    if (isAlertFormOpen) setIsAlertFormOpen(false);
    else withNotifications(() => setIsAlertFormOpen(true));
  };
  const shownTab = coin?.fiat ? HOLDINGS_TAB : TAB_ORDER[tabIndex];
  const isBookShown = exchangeId && (shownTab === COIN_ORDER_BOOK || shownTab === COIN_TRADE_HISTORY);
  const refreshBook = () => {
    if (shownTab) logPageView(shownTab, true);
    void dispatch(loadBook({ exchangeId, coinId, baseCoinId }));
  };

  return (
    <CoinViewContext value={context}>
      <SafeAreaScreen setInsets={{ top: true }}>
        <Header
          showBackButton
          title={coin?.name ?? (isMissing ? PRICE_FALLBACK_SYMBOL : t('loading...'))}
          rightCustomButton={isBookShown ? 'refresh' : 'Alerts'}
          rightCustomButtonLabel={isBookShown ? t('refresh') : tLegacy('add_alert')}
          handleRightCustomButtonPress={isBookShown ? refreshBook : toggleAlertForm}
        />
        {coin?.fiat ? (
          <HoldingsTab fiat navigation={navigation} tabAnalyticsFunc={logPageView} />
        ) : (
          <CoinViewTabs
            index={tabIndex}
            onIndexChange={setTabIndex}
            locked={isLocked}
            logPageView={logPageView}
            navigation={navigation}
            isPricingEnabled={coin?.isPricingEnabled ?? true}
            orderBookEnabled={exchange?.orderBookEnabled ?? true}
            details={
              <CoinDetailsTab
                ref={details}
                displayPriceInBase={displayPriceInBase}
                isPricingEnabled={coin?.isPricingEnabled ?? true}
                isShown={shownTab === DETAILS_TAB}
                lock={() => setIsLocked(true)}
                locked={isLocked}
                navigation={navigation}
                tabAnalyticsFunc={logPageView}
                timePeriod={timePeriod}
                unlock={() => setIsLocked(false)}
                volumeEnabled={exchange?.volumeEnabled ?? true}
              />
            }
          />
        )}
        {Platform.OS === 'ios' && <View style={[styles.backSwipe, { width: tabIndex === 0 ? 11 : 5 }]} />}
        <QuickAlertForm
          baseCoinId={baseCoinId}
          coinId={coinId}
          exchangeId={exchangeId}
          navigation={navigation}
          toggleVisibility={toggleAlertForm}
          visible={isAlertFormOpen}
        />
      </SafeAreaScreen>
    </CoinViewContext>
  );
}

export const CoinView = withRouteParamsAsProps(withCoinSymbolResolution(CoinScreen));

const styles = StyleSheet.create({
  // Keeps the tabs from taking the swipe that leads back.
  backSwipe: { position: 'absolute', top: 150, bottom: 100, left: 0 },
});
