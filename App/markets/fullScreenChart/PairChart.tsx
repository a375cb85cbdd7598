import { useRef } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { CHART_MARKER_DRAGGED } from '../../core/analytics/events.ts';
import {
  selectCoinChartType,
  selectCoinPairTimeFrame,
  selectHapticFeedbackEnabled,
} from '../../core/settings/selectors.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { selectionTick } from '../../device/haptics.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getCandles } from '../candles/actions.ts';
import { candleCountMapV2, candleSizeMinutesMapV2, chartTypeMap } from '../candles/constants.ts';
import { selectCandleCursorThunk } from '../candles/selectors.ts';
import type { Candle } from '../candles/types.ts';
import { LiveChart } from '../chart/LiveChart.tsx';
import type { LiveGesture } from '../chart/useLiveView.ts';
import { chartEventProperties } from '../coinChart/chartEvent.ts';
import { selectCoinByIdThunk } from '../coins/selectors.ts';
import { selectThunkGetExchangeById } from '../exchanges/selectors.ts';
import type { CoinPair } from '../prices/coinPairId.ts';
import { useLiveHistory } from './useLiveHistory.ts';

interface Props extends CoinPair {
  onTouch: () => void;
  /** The candle under the finger, or none. */
  onSelectCandle: (candle: Candle | undefined) => void;
}

const gestureEvents: Record<LiveGesture, string> = {
  zoom: 'Pinch to Zoom',
  scroll: 'Scroll',
  marker: CHART_MARKER_DRAGGED,
};

/** The stored candles of a pair, kept up to date without being drawn anew. */
export function PairChart({ coinId, baseCoinId, exchangeId, onTouch, onSelectCandle }: Props) {
  const { dispatch, getState } = useAppStore();
  const { up, down } = useThemeColors();
  const { appLanguage, formatDateTime, t } = useLocale();
  const timeFrame = useAppSelector(selectCoinPairTimeFrame);
  const type = useAppSelector(selectCoinChartType);
  const hasHaptics = useAppSelector(selectHapticFeedbackEnabled);
  const exchange = useAppSelector(selectThunkGetExchangeById)(exchangeId);
  const isLine = type !== chartTypeMap.CANDLE;
  const most = candleCountMapV2[timeFrame];
  const candleSizeMinutes = candleSizeMinutesMapV2[timeFrame];

  const { series, revision, newest, rises, candleAt } = useLiveHistory(
    { coinId, baseCoinId, exchangeId, candleSizeMinutes },
    isLine,
    most,
  );
  const isLoading = useRef(false);

  const loadOlder = async () => {
    const key = { coinId, baseCoinId, exchangeId, candleSizeMinutes };
    const cursor = selectCandleCursorThunk(getState())(key);
    if (isLoading.current || !cursor?.hasMore || !cursor.next) return;
    isLoading.current = true;
    await dispatch(getCandles({ ...key, cursor: cursor.next, limit: 100 }));
    isLoading.current = false;
  };
  const logGesture = (gesture: LiveGesture) => {
    const getCoin = selectCoinByIdThunk(getState());
    const [coin, base] = [getCoin({ coinId }), getCoin({ coinId: baseCoinId })];
    AnalyticsLegacy.logEvent(gestureEvents[gesture], chartEventProperties({ type, coin, base, exchange, timeFrame }));
  };
  const select = (back: number | undefined) => {
    if (back !== undefined && hasHaptics) selectionTick();
    if (!isLine) onSelectCandle(back === undefined ? undefined : candleAt(back));
  };

  return (
    <LiveChart
      aria-label={t('tracking.coinChart')}
      series={series}
      revision={revision}
      newest={newest}
      most={most}
      lineColor={isLine ? (rises ? up : down) : undefined}
      showsVolume={exchange?.volumeEnabled !== false}
      markerText={(time) => formatDateTime(time, 'HH:mm MMM D, YYYY', appLanguage)}
      onTouch={onTouch}
      onGestureEnd={logGesture}
      onMark={select}
      onNearStart={loadOlder}
    />
  );
}
