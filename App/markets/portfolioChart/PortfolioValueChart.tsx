import { curveMonotoneX } from 'd3-shape';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { CHART_MARKER_DRAGGED } from '../../core/analytics/events.ts';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { selectHideBalancesMode, selectPortfolioTimeFrame } from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getHistoricalPortfolioValues } from '../../track/portfolios/actions.ts';
import { selectPortfolioValuesForTimeFrameThunk, selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import type { ValuePoint } from '../../track/portfolios/types.ts';
import { selectTotalValueThunk } from '../../track/portfolios/value.ts';
import { usePortfolioCardColor } from '../../track/trackTab/cardColor.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { fontFamily } from '../../ui/text/textStyles.ts';
import { ChartContainer } from '../chart/ChartContainer.tsx';
import { AreaChart } from '../chart/TimeSeriesChart.tsx';
import { TimeSeriesXAxis } from '../chart/XAxis.tsx';
import { YAxis } from '../chart/YAxis.tsx';
import { ChartNoData } from '../coinChart/ChartNoData.tsx';
import { PortfolioChartCrosshair } from './PortfolioChartCrosshair.tsx';
import { PortfolioChartMarker } from './PortfolioChartMarker.tsx';
import { dateLabelFormat, findExtremes, valueRange } from './valueChart.ts';

const inset = { top: 20 };
const labelColor = '#AEB0B2';

/** What the selected portfolio was worth over the chosen time frame, and is worth now. */
export function PortfolioValueChart() {
  const dispatch = useAppDispatch();
  const { appLanguage, formatDateTime, formatNumber, t } = useLocale();
  const portfolioId = useAppSelector(selectSelectedPortfolioId);
  const timeFrame = useAppSelector(selectPortfolioTimeFrame);
  const isHidden = useAppSelector(selectHideBalancesMode);
  const total = useAppSelector(selectTotalValueThunk)(portfolioId);
  const history = useAppSelector(selectPortfolioValuesForTimeFrameThunk)({ timeFrame });
  const cardColor = usePortfolioCardColor(portfolioId);

  const [attempt, setAttempt] = useState(0);
  const wanted = `${portfolioId} ${timeFrame} ${attempt}`;
  const [loaded, setLoaded] = useState({ what: '', now: 0, hasFailed: false });
  const isLoading = loaded.what !== wanted;
  useEffect(() => {
    let isWanted = true;
    const query = { portfolioId, timeFrame, ...(timeFrame === 'ALL' && { allTime: true }) };
    dispatch(unaskedUnless(attempt > 0, getHistoricalPortfolioValues(query))).then(({ error }) => {
      if (isWanted) setLoaded({ what: wanted, now: Date.now(), hasFailed: error === true });
    });
    return () => {
      isWanted = false;
    };
  }, [attempt, dispatch, portfolioId, timeFrame, wanted]);

  const live = { date: new Date(loaded.now).toISOString(), value: total };
  const series: ValuePoint[] = isLoading ? [] : [live, ...history];
  const { highest, lowest } = findExtremes(series);
  const format = dateLabelFormat(timeFrame, history.at(-1), loaded.now);
  const dateLabel = (date: string | number) => formatDateTime(date, format).toLocaleUpperCase(appLanguage);
  const logDrag = () =>
    AnalyticsLegacy.logEvent(CHART_MARKER_DRAGGED, { 'Chart Type': 'Portfolio', 'Time Period': timeFrame });

  // One point is no chart.
  if (!isLoading && loaded.hasFailed && !history.length)
    return <ChartNoData variant="flex" onRetry={() => setAttempt(attempt + 1)} />;
  return (
    <View style={styles.fill}>
      <ChartContainer aria-label={t('tracking.portfolioChart')} chartInset={inset} dragEnabled={!isHidden}>
        <AreaChart<ValuePoint>
          data={series}
          xAccessor={(point) => new Date(point.date)}
          yAccessor={(point) => point.value}
          // Smooth, and never higher or lower than the portfolio was worth.
          curve={curveMonotoneX}
          areaProps={{ stroke: cardColor, strokeWidth: 2, fill: cardColor }}
          {...valueRange(highest?.value ?? 0, lowest?.value ?? 0)}
        >
          {!isHidden && series.length > 0 && (
            <YAxis
              aboveChart
              tickCount={10}
              contentInset={{ right: 10 }}
              labelAccessor={(value, index) => index > 0 && formatNumber(value, { maximumFractionDigits: 8 })}
              labelStyle={{ fontFamily: fontFamily.medium, fontSize: 9, fill: labelColor }}
            />
          )}
          {series.length > 0 && (
            <TimeSeriesXAxis
              aboveChart
              tickCount={5}
              contentInset={{ bottom: 10 }}
              labelAccessor={dateLabel}
              labelStyle={{ fontFamily: fontFamily.heavy, fontSize: 9, fill: labelColor }}
            />
          )}
          {!isHidden && highest && <PortfolioChartMarker aboveChart data={highest} />}
          {!isHidden && lowest && <PortfolioChartMarker aboveChart data={lowest} />}
          {!isHidden && highest && <PortfolioChartCrosshair aboveChart dateFormatter={dateLabel} logDrag={logDrag} />}
        </AreaChart>
      </ChartContainer>
      <LoadingOverlay animate={isLoading} style={styles.spinner} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, spinner: { top: '33%', bottom: undefined } });
