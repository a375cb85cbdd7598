import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { coinViewCurrencyModes } from '../../core/settings/constants.ts';
import { selectCoinChartType, selectCoinPairTimeFrame } from '../../core/settings/selectors.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { candleSizeMinutesMapV2 } from '../../markets/candles/constants.ts';
import { ChartTimeFrameTabs } from '../../markets/coinChart/ChartTimeFrameTabs.tsx';
import { ChartTypeToggle } from '../../markets/coinChart/ChartTypeToggle.tsx';
import { CoinChartContainer } from '../../markets/coinChart/CoinChartContainer.tsx';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { RestWhileCovered } from '../../track/trackTab/RestWhileCovered.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { CoinBanner } from '../banners/CoinBanner.tsx';
import { CoinButtonBanner } from '../banners/CoinButtonBanner.tsx';
import { CoinLowHighRow } from '../banners/CoinLowHighRow.tsx';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { SectionTitle } from '../coinView/SectionTitle.tsx';
import { TradeButtons } from '../exchangeTabs/TradeButtons.tsx';
import { CoinStatsTable } from '../figures/CoinStatsTable.tsx';
import { type BannerEvent, getActionButtonProperties, getBannerProperties } from './analytics.ts';
import { PairSelectors } from './PairSelectors.tsx';
import { PriceRow } from './PriceRow.tsx';
import { useCurrencyMode } from './useCurrencyMode.ts';

interface Props {
  displayPriceInBase?: string;
  /** The pair's price and candles are on their way. */
  loading: boolean;
  /** Given after a failure. */
  onRetry?: () => void;
  lock: () => void;
  navigation: NavigationProp<ParamListBase>;
  unlock: () => void;
  volumeEnabled: boolean;
}

/** Everything about the chosen pair, down to the coin's news. */
export function PairHead({ displayPriceInBase, loading, onRetry, lock, navigation, unlock, volumeEnabled }: Props) {
  const shown = use(CoinViewContext);
  const { coinId, baseCoinId, exchangeId } = shown;
  const { getState } = useAppStore();
  const { tLegacy } = useLocale();
  const [currencyMode, toggleCurrencyMode] = useCurrencyMode(displayPriceInBase);
  const coin = useAppSelector((state) => selectCoinByIdThunk(state)({ coinId }));
  const region = useAppSelector(selectTovraRegion);
  const chartType = useAppSelector(selectCoinChartType);
  const timeFrame = useAppSelector(selectCoinPairTimeFrame);

  const displayInFiat = currencyMode === coinViewCurrencyModes.DEFAULT_FIAT;
  const pair = { coinId, baseCoinId, exchangeId, displayInFiat };
  const isTraded = region === TOVRA_REGIONS.TOVRA_US ? coin?.tovraUsId : coin?.tovraId;
  const dedicatedBannerAnalytics = (event: BannerEvent) =>
    AnalyticsLegacy.logEvent(
      event.tapped ? 'Dedicated Banner Tapped' : 'Dedicated Banner Impression',
      getBannerProperties(getState(), shown, event),
    );
  const banner = {
    coinId,
    navigation,
    analyticImpression: dedicatedBannerAnalytics,
    analyticTap: dedicatedBannerAnalytics,
  };

  return (
    <>
      <RestWhileCovered>
        <View style={styles.top}>
          <CoinBanner {...banner} />
          <PriceRow {...pair} loading={loading} onPricePress={toggleCurrencyMode} />
        </View>
      </RestWhileCovered>
      <PairSelectors />
      <RestWhileCovered>
        <CoinLowHighRow candleSizeMinutes={candleSizeMinutesMapV2[timeFrame]} displayInFiat={displayInFiat} />
      </RestWhileCovered>
      <CoinChartContainer
        coinId={coinId}
        baseCoinId={baseCoinId}
        exchangeId={exchangeId}
        loading={loading}
        onRetry={onRetry}
        lock={lock}
        unlock={unlock}
        type={chartType}
        volumeEnabled={volumeEnabled}
      />
      <ChartTimeFrameTabs leftComponent={<ChartTypeToggle />} timeFrame={timeFrame} toolTipEnabled />
      <View style={styles.inset}>
        {isTraded ? (
          <TradeButtons assetSymbol={getCoinDisplaySymbol(coin)} />
        ) : (
          <CoinButtonBanner
            {...banner}
            getActionButtonProperties={() => getActionButtonProperties(getState(), shown, tLegacy)}
          />
        )}
        <SectionTitle title={tLegacy('coinview_stats')} />
        <RestWhileCovered>
          <CoinStatsTable {...pair} volumeEnabled={volumeEnabled} />
        </RestWhileCovered>
        <SectionTitle title={tLegacy('news_title')} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  top: { gap: space[8], paddingHorizontal: edge.coin, paddingTop: space[12], paddingBottom: space[12] },
  inset: { paddingHorizontal: edge.coin },
});
