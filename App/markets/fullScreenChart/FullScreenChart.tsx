import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { DisplayCoinPrice } from '../../coin/figures/DisplayCoinPrice.tsx';
import { TimeFramePriceDelta } from '../../coin/figures/TimeFramePriceDelta.tsx';
import { FULL_SCREEN_CHART } from '../../core/analytics/events.ts';
import { coinViewCurrencyModes } from '../../core/settings/constants.ts';
import {
  selectCoinChartType,
  selectCoinPairTimeFrame,
  selectCoinViewCurrencyMode,
} from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { onAppStateChange } from '../../device/appState.ts';
import type { RootRoutes } from '../../shell/open/routes.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { DismissContext } from '../../ui/utils/DismissContext.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import type { Candle } from '../candles/types.ts';
import { ChartTimeFrameTabs } from '../coinChart/ChartTimeFrameTabs.tsx';
import { ChartTypeToggle } from '../coinChart/ChartTypeToggle.tsx';
import { selectCoinByIdThunk } from '../coins/selectors.ts';
import { selectThunkGetExchangeById } from '../exchanges/selectors.ts';
import { type CoinPair, getCoinPairId } from '../prices/coinPairId.ts';
import { FullScreenChartView } from './FullScreenChartView.tsx';
import { followPair } from './followPair.ts';
import { SelectedCandleStats } from './SelectedCandleStats.tsx';

type Props = RootRoutes['Full Screen Chart'];

/** Follows the pair's trades while the app is in front. Gives a number that grows each time the user comes back. */
function useLivePair(pair: CoinPair) {
  const dispatch = useAppDispatch();
  const pairId = getCoinPairId(pair);
  const [returns, setReturns] = useState(0);
  // Each return follows the pair anew.
  useEffect(() => {
    const release = dispatch(followPair(pairId));
    const stop = onAppStateChange((state) => {
      if (state === 'active') setReturns((count) => count + 1);
      else release();
    });
    return () => {
      stop();
      release();
    };
  }, [dispatch, pairId, returns]);
  return returns;
}

function Screen({ coinId, baseCoinId, exchangeId }: Props) {
  const navigation = useNavigation();
  const { text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  const { bottom } = useSafeAreaInsets();
  const timeFrame = useAppSelector(selectCoinPairTimeFrame);
  const type = useAppSelector(selectCoinChartType);
  const getCoin = useAppSelector(selectCoinByIdThunk);
  const exchange = useAppSelector(selectThunkGetExchangeById)(exchangeId);
  const [coin, baseCoin] = [getCoin({ coinId }), getCoin({ coinId: baseCoinId })];
  const returns = useLivePair({ coinId, baseCoinId, exchangeId });
  const visit = [type, timeFrame, returns].join();
  const [selected, setSelected] = useState<{ candle: Candle; visit: string }>();
  const place = exchange?.name ?? tLegacy('coin_form_global_average');

  return (
    <DismissContext value={() => navigation.goBack()}>
      <SafeAreaScreen setInsets={{ top: true }}>
        <ScreenHeader showBackArrow={false} showDismiss />
        <View style={styles.head}>
          <VLText role="heading" textStyle="small" color={text2} numberOfLines={1}>
            {`${getCoinDisplaySymbol(coin)}/${getCoinDisplaySymbol(baseCoin)} – ${place}`}
          </VLText>
          <View style={styles.figures}>
            {selected?.visit === visit ? (
              <SelectedCandleStats candle={selected.candle} coin={coin} baseCoin={baseCoin} />
            ) : (
              <FullScreenChartPriceHeader coinId={coinId} baseCoinId={baseCoinId} exchangeId={exchangeId} />
            )}
          </View>
        </View>
        <FullScreenChartView
          key={visit}
          {...{ coinId, baseCoinId, exchangeId }}
          onSelectCandle={(candle) => setSelected(candle && { candle, visit })}
        />
        <View style={{ paddingBottom: bottom || 20 }}>
          <ChartTimeFrameTabs leftComponent={<ChartTypeToggle source={FULL_SCREEN_CHART} />} />
        </View>
      </SafeAreaScreen>
    </DismissContext>
  );
}

function FullScreenChartPriceHeader(pair: Props) {
  const displayInFiat = useAppSelector(selectCoinViewCurrencyMode) === coinViewCurrencyModes.DEFAULT_FIAT;
  return (
    <View style={styles.price}>
      <DisplayCoinPrice {...pair} displayInFiat={displayInFiat} textStyle="H3" />
      <TimeFramePriceDelta {...pair} displayInFiat={displayInFiat} loading={false} textStyle="small" />
    </View>
  );
}

/** One pair's chart over the whole screen, moved by every trade. */
export const FullScreenChart = withRouteParamsAsProps(Screen);

const styles = StyleSheet.create({
  head: { paddingHorizontal: edge.coin, gap: space[4], paddingBottom: space[8] },
  // As high as the figures of a candle: the chart must not move when a finger points at one.
  figures: { height: 68, justifyContent: 'center' },
  price: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', gap: space[12] },
});
