/*
 * Draws a pair's candles or price line from the store, together with axes, optional volume bars, a
 * tooltip and a button to the full screen chart. Store lookups give the candles and points, which
 * are cut to the time frame, laid out in places and handed to the chart components. While data is
 * loading it shows a skeleton at first and later a spinner over the fading chart; if loading ends
 * with no candles, it shows the no-data view.
 */
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { curveCardinal } from 'd3-shape';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { isPairListed } from '../../coin/coinView/choice.ts';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { CHART_MARKER_DRAGGED } from '../../core/analytics/events.ts';
import { type CoinChartType, timeFrameDateLabelMap } from '../../core/settings/constants.ts';
import { selectCoinPairTimeFrame, selectHapticFeedbackEnabled } from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { fontFamily } from '../../ui/text/textStyles.ts';
import { motion } from '../../ui/theme/motion.ts';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { candleCountMapV2, candleSizeMinutesMapV2, chartTypeMap } from '../candles/constants.ts';
import {
  selectCandlesWithLatestPriceThunk,
  selectDerivedPriceHistoryWithLatestPriceThunk,
} from '../candles/selectors.ts';
import type { Candle, PriceHistoryPoint } from '../candles/types.ts';
import { BarChart } from '../chart/BarChart.tsx';
import { CandleChart } from '../chart/CandleChart.tsx';
import { ChartContainer } from '../chart/ChartContainer.tsx';
import { countFitting } from '../chart/ChartLabel.tsx';
import { Grid } from '../chart/Grid.tsx';
import { LineChart } from '../chart/LineChart.tsx';
import { roundPlaces } from '../chart/scales.ts';
import { XAxis } from '../chart/XAxis.tsx';
import { YAxis } from '../chart/YAxis.tsx';
import { selectCoinByIdThunk } from '../coins/selectors.ts';
import { selectThunkGetExchangeById } from '../exchanges/selectors.ts';
import { ChartNoData } from './ChartNoData.tsx';
import { ChartSkeleton } from './ChartSkeleton.tsx';
import { CoinChartTooltip } from './CoinChartTooltip.tsx';
import { chartEventProperties } from './chartEvent.ts';
import { chartHeight } from './chartHeight.ts';
import { ExpandButton } from './ExpandButton.tsx';
import { placeCandles, placeTimes } from './places.ts';

export interface CoinChartProps {
  coinId: string;
  baseCoinId: string;
  /** Absent for the global average. */
  exchangeId?: string;
  /** Whatever is not "candle" is drawn as a line. */
  type: CoinChartType;
  volumeEnabled: boolean;
  /** The host refreshes the pair's prices and candles. */
  loading: boolean;
  /** Given when they could not be had. */
  onRetry?: () => void;
  /** Around a drag on the chart, during which the host must not scroll. */
  lock?: () => void;
  /**
   * Called when the gesture ends; a host that stops scrolling in lock has to allow it again here.
   */
  unlock?: () => void;
}

/**
 * Serves as the equality check of the store selectors: by calling any two results equal, it makes
 * them hold on to the last one.
 */
const keep = () => true;
/**
 * A tension of 1 would give straight segments, so 0.8 rounds the corners just slightly.
 */
const bent = curveCardinal.tension(0.8);
const inset = { top: 15, bottom: 20 };

/** A pair's price history over the chosen time frame. */
export function CoinChartContainer(props: CoinChartProps) {
  const { coinId, baseCoinId, exchangeId, type, volumeEnabled, onRetry, lock, unlock } = props;
  const navigation = useNavigation<{ navigate: (name: string, params: object) => void }>();
  const colors = useThemeColors();
  const { formatDateTime, t } = useLocale();
  // Under another screen the chart rests: what the store gets meanwhile is drawn when the user is back.
  const rest = useIsFocused() ? undefined : keep;
  const timeFrame = useAppSelector(selectCoinPairTimeFrame, rest);
  const hapticFeedbackEnabled = useAppSelector(selectHapticFeedbackEnabled, rest);
  // This selector and the next yield lookup functions, which are called further down once the
  // series is known.
  const getCandles = useAppSelector(selectCandlesWithLatestPriceThunk, rest);
  const getPoints = useAppSelector(selectDerivedPriceHistoryWithLatestPriceThunk, rest);
  const coin = useAppSelector(selectCoinByIdThunk, rest)({ coinId });
  const base = useAppSelector(selectCoinByIdThunk, rest)({ coinId: baseCoinId });
  const exchange = useAppSelector(selectThunkGetExchangeById, rest)(exchangeId);

  // A newly picked exchange first tells against which coins it trades this one. Only then its candles are asked for.
  const areBasesComing = useAppSelector(
    (state) =>
      state.exchanges.underWay > 0 && !isPairListed(state, coinId, { baseCoinId, exchangeId: exchangeId ?? '' }),
    rest,
  );

  const count = candleCountMapV2[timeFrame];
  const candleSizeMinutes = candleSizeMinutesMapV2[timeFrame];
  // Candles and points are looked up with this same object, so both chart types show the same
  // pair, exchange and candle size.
  const series = { coinId, baseCoinId, exchangeId, candleSizeMinutes };
  const held = getCandles(series).slice(0, count);
  // With no candles held, waiting for the exchange's pairs also counts as loading; otherwise the
  // no-data view would show before the candles were even asked for.
  const loading = props.loading || (!held.length && areBasesComing);
  const [isFirstLoad, setIsFirstLoad] = useState(true);
  // Setting state while rendering is allowed here because the condition turns false at once, so it
  // cannot loop. The flag never goes back to true: a later change of time frame fades the chart
  // rather than bringing back the skeleton.
  if (isFirstLoad && !loading) setIsFirstLoad(false);
  // Up to two points are taken for each candle, so the line covers the same stretch of time as the
  // candles.
  const { candles, points, isShort } = placeCandles(held, getPoints(series).slice(0, 2 * count), count);

  // This return and the next must stay below the last hook, or the number of hooks would differ
  // between renders. With loading over and nothing held, this one wins over the skeleton.
  if (!loading && !held.length) return <ChartNoData onRetry={onRetry} />;
  if (isFirstLoad)
    return (
      <View style={styles.area}>
        <ChartSkeleton />
      </View>
    );

  // Both charts stay mounted and just swap opacity, so switching type needs no new layout.
  // Dragging is enabled for the line alone, which carries the tooltip.
  const isCandle = type === chartTypeMap.CANDLE;
  // The same wording serves the axis, the tooltip and the choice of ticks. roundPlaces moves to a
  // coarser step when two neighbouring times would read alike, so a new format can also move the
  // ticks.
  const dateLabel = (date: string | number) => formatDateTime(date, timeFrameDateLabelMap[timeFrame]);
  // Must run newest first, as roundPlaces expects.
  const times = placeTimes(held, candles.length, candleSizeMinutes);
  // One tick for every five candles, rounded up and capped at five: 12 candles give 3, 48 give 5.
  const tickCount = Math.min(5, Math.ceil(candles.length / 5));
  // The newest place is left out of the search, which shifts the indexes by one; adding 1 turns
  // them back into places among all candles. With 12 candles at most 3 + 1 = 4 labels are asked
  // for, or fewer if the window's width has no room for them.
  const ticks = roundPlaces(
    times.slice(1),
    Math.min(tickCount + 1, countFitting(windowDimensions.width, dateLabel)),
    dateLabel,
  ).map((place) => place + 1);
  // First point minus the last one that exists, since places can be empty. From 100 up to 105
  // gives 5 and the rising colour; no change, or no points at all, gives 0 and that colour as
  // well.
  const change = (points[0]?.price ?? 0) - (points.filter(Boolean).at(-1)?.price ?? 0);
  const labels = { fontFamily: fontFamily.medium, fontSize: 10 };
  // Spread into both axes, so that their labels look the same.
  const outlined = { stroke: colors.background, strokeWidth: 2, labelColor: colors.text2, labelStyle: labels };

  const logDrag = () =>
    AnalyticsLegacy.logEvent(CHART_MARKER_DRAGGED, chartEventProperties({ type, coin, base, exchange, timeFrame }));

  // The spinner and the expand button are siblings of the fading view, so they stay visible while
  // the chart itself is hidden. The button needs at least one held candle.
  return (
    <Animated.View entering={FadeIn.duration(motion.fast)} style={styles.area}>
      <Animated.View style={[styles.fading, loading && styles.hidden]}>
        <ChartContainer
          aria-label={t('tracking.coinChart')}
          chartInset={inset}
          dragEnabled={!isCandle}
          onGestureStart={lock}
          onGestureEnd={unlock}
        >
          <CandleChart
            data={candles}
            positiveColor={colors.up}
            negativeColor={colors.down}
            positiveRectProps={hollow}
            opacity={isCandle ? 1 : 0}
          >
            <Grid gridColor={colors.rules} gridWidth={0.5} tickCount={5} />
            {volumeEnabled && (
              <BarChart data={candles} yAccessor={(candle) => candle.coinVolume} color={colors.ui1} chartScale={0.25} />
            )}
            <YAxis aboveChart tickCount={5} contentInset={{ right: 8 }} {...outlined} />
            <XAxis<Candle>
              aboveChart
              tickCount={tickCount}
              ticks={ticks}
              labelAccessor={(candle) => dateLabel(candle.dateOpened)}
              labels={isShort ? times.map(dateLabel) : undefined}
              contentInset={{ bottom: 5 }}
              {...outlined}
            />
            <LineChart<PriceHistoryPoint>
              data={points}
              yAccessor={(point) => point.price}
              color={change >= 0 ? colors.up : colors.down}
              strokeWidth={2}
              curve={bent}
              opacity={isCandle ? 0 : 1}
            >
              <CoinChartTooltip
                aboveChart
                dateFormatter={(point) => dateLabel(point.date)}
                displayCoin={base}
                hapticFeedbackEnabled={hapticFeedbackEnabled}
                logDrag={logDrag}
              />
            </LineChart>
          </CandleChart>
        </ChartContainer>
      </Animated.View>
      {held.length > 0 && (
        <ExpandButton
          name="FullScreen"
          label={t('fullScreenChart')}
          onPress={() => navigation.navigate('Full Screen Chart', { baseCoinId, coinId, exchangeId })}
        />
      )}
      <LoadingOverlay animate={loading} style={styles.spinner} />
    </Animated.View>
  );
}

/**
 * Leaves the bodies of rising candles unfilled, with just an outline. Being a module constant, it
 * is the same object on each render.
 */
const hollow = { fill: 'none', strokeWidth: 1 };

/**
 * The skeleton and the chart share the area style and thus its height, so the page does not jump
 * when one replaces the other.
 */
const styles = StyleSheet.create({
  area: { height: chartHeight, justifyContent: 'center', overflow: 'hidden' },
  // A quick answer comes before the old figures have faded.
  fading: { flex: 1, opacity: 1, transitionProperty: 'opacity', transitionDuration: motion.fast } as object,
  hidden: { opacity: 0, transitionDelay: motion.move } as object,
  spinner: { top: '33%', bottom: undefined },
});
