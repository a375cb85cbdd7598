/*
 * Draws a market's price as a smoothed line over the chosen time frame, or says why it can't. The
 * outer component looks for converted candles and picks between the chart, a skeleton and a notice
 * with a retry. The inner one turns the same candles into points, works out the time span and
 * colours the line by the change in price.
 */
import { curveBasis } from 'd3-shape';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { useAppSelector } from '../../core/store/hooks.ts';
import { ChartContainer } from '../../markets/chart/ChartContainer.tsx';
import { Grid } from '../../markets/chart/Grid.tsx';
import { TimeSeriesChart } from '../../markets/chart/TimeSeriesChart.tsx';
import { TimeSeriesXAxis } from '../../markets/chart/XAxis.tsx';
import { YAxis } from '../../markets/chart/YAxis.tsx';
import { ChartNoData } from '../../markets/coinChart/ChartNoData.tsx';
import { ChartSkeleton } from '../../markets/coinChart/ChartSkeleton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useInvestTabDenominatedCoin } from '../../ui/price/useInvestTabDenominatedCoin.ts';
import { fontFamily } from '../../ui/text/textStyles.ts';
import { motion } from '../../ui/theme/motion.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectMarketByNameThunk } from '../markets/selectors.ts';
import { convetTovraCandlesToLine, getChange, type LinePoint } from './candles.ts';
import { useDenominatedMarketCandles } from './market.ts';
import { useTimeFrame } from './useTimeFrame.ts';

interface Props {
  marketName: string;
  /** Its candles are on their way. */
  isLoading?: boolean;
  /** They could not be had: asks for them again. */
  onRetry?: () => void;
}

const inset = { top: 20, bottom: 20 };

/** A market's price over the chosen time frame. */
export function MarketChart({ marketName, isLoading = false, onRetry }: Props) {
  const { t } = useLocale();
  const [, , { limit, resolution }] = useTimeFrame();
  // Looks at the converted candles, which are the ones that the line is drawn from, so the chart
  // isn't mounted with nothing to draw.
  const hasCandles = useDenominatedMarketCandles(marketName, resolution, limit).length > 0;
  // Loading and failure matter only when there are no candles. A refresh therefore leaves the
  // present line on screen instead of covering it with the skeleton.
  if (!hasCandles)
    return isLoading ? (
      // Late enough not to flash up between two time frames.
      <Animated.View entering={FadeIn.delay(motion.move).duration(motion.fast)} style={styles.waiting}>
        <ChartSkeleton />
      </Animated.View>
    ) : (
      <ChartNoData variant="flex" onRetry={onRetry} />
    );
  return (
    <View style={styles.fill}>
      <ChartContainer aria-label={t('tracking.coinChart')} chartInset={inset}>
        <MarketLineChart marketName={marketName} />
      </ChartContainer>
    </View>
  );
}

/**
 * Has no empty state of its own: without candles the time span would end at 0, so check for them
 * before showing it.
 */
export function MarketLineChart({ marketName }: Pick<Props, 'marketName'>) {
  const { background, down, rules, text2, up } = useThemeColors();
  const { formatDateTime } = useLocale();
  const [, , { limit, resolution, tickFormat, tickCount }] = useTimeFrame();
  const [coin, , perUSD] = useInvestTabDenominatedCoin();
  const market = useAppSelector(selectMarketByNameThunk)(marketName);
  const candles = useDenominatedMarketCandles(marketName, resolution, limit);
  // Gives two points for each candle, half a resolution apart. The basis curve starts and ends on
  // the outermost points and is merely drawn towards those between.
  const points = convetTovraCandlesToLine(candles, resolution);
  // The price is multiplied by perUSD to match the converted candles. Without a market the change
  // counts as 0, which takes the colour of a rise.
  const { change = 0 } = getChange(market && market.price * perUSD, candles);

  // From side to side, whatever the phone's clock says. A young market begins later.
  const end = points.at(-1)?.time ?? 0;
  // Resolution is in seconds and times are in milliseconds. The last point lies half a candle
  // after its candle's start, hence limit − 0.5. With 4 candles of 14,400 seconds the span is 3.5
  // × 14,400,000 = 50,400,000, so an end of 50,401,000 starts at 1000, just where the first candle
  // does.
  const start = end - (limit - 0.5) * resolution * 1000;
  // Shared by both axes, whose labels lie over the line. The stroke in the background's colour
  // keeps them readable where they cross it.
  const outlined = {
    labelColor: text2,
    labelStyle: { fontFamily: fontFamily.medium, fontSize: 10 },
    stroke: background,
    strokeWidth: 3,
  };
  return (
    <TimeSeriesChart<LinePoint>
      data={points}
      xAccessor={({ time }) => time}
      yAccessor={({ price }) => price}
      xDomain={[start, end]}
      color={change >= 0 ? up : down}
      curve={curveBasis}
    >
      <Grid gridColor={rules} gridWidth={0.5} tickCount={6} />
      <YAxis aboveChart tickCount={6} contentInset={{ right: 8 }} currencySign={coin?.currencySign} {...outlined} />
      <TimeSeriesXAxis
        aboveChart
        tickCount={tickCount}
        contentInset={{ bottom: 5 }}
        labelAccessor={(time) => formatDateTime(time, tickFormat)}
        {...outlined}
      />
    </TimeSeriesChart>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, waiting: { flex: 1, justifyContent: 'center' } });
