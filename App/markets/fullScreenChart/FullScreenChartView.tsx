import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { getOutcome } from '../../core/requests/outcome.ts';
import { dismissDialog } from '../../core/settings/actions.ts';
import { selectCoinPairTimeFrame, selectDismissedDialogs } from '../../core/settings/selectors.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { motion } from '../../ui/theme/motion.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { getCandles } from '../candles/actions.ts';
import { candleSizeMinutesMapV2 } from '../candles/constants.ts';
import { selectCandlesThunk } from '../candles/selectors.ts';
import type { Candle } from '../candles/types.ts';
import { ChartNoData } from '../coinChart/ChartNoData.tsx';
import { ChartSkeleton } from '../coinChart/ChartSkeleton.tsx';
import { SCROLL_PINCH_DIALOG_KEY } from '../coinChart/dialogs.ts';
import { ExpandButton } from '../coinChart/ExpandButton.tsx';
import type { CoinPair } from '../prices/coinPairId.ts';
import { PairChart } from './PairChart.tsx';
import { ScrollPinchToolTip } from './ScrollPinchToolTip.tsx';

interface Props extends CoinPair {
  onSelectCandle: (candle: Candle | undefined) => void;
}

/** Visits on which the hint is shown. */
const HINTED_VISITS = 2;

/** One visit to a pair's chart: another time frame, type or return to the app is a new one. */
export function FullScreenChartView({ coinId, baseCoinId, exchangeId, onSelectCandle }: Props) {
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const dismiss = useDismiss();
  const candleSizeMinutes = candleSizeMinutesMapV2[useAppSelector(selectCoinPairTimeFrame)];
  const hasCandles = useAppSelector(
    (state) => selectCandlesThunk(state)({ coinId, baseCoinId, exchangeId, candleSizeMinutes }).length > 0,
  );
  const [isFirstLoad, setIsFirstLoad] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const [tries, setTries] = useState(1);
  const readHints = () => Number(selectDismissedDialogs(getState())?.[SCROLL_PINCH_DIALOG_KEY] ?? 0);
  const [isHinting, setIsHinting] = useState(() => readHints() < HINTED_VISITS);
  const isCounted = useRef(false);

  // Each try asks anew.
  useEffect(() => {
    let isOpen = true;
    const stop = whenIdle(async () => {
      const result = await dispatch(
        unaskedUnless(tries > 1, getCandles({ coinId, baseCoinId, exchangeId, candleSizeMinutes, limit: 100 })),
      );
      if (!isOpen) return;
      setHasFailed(getOutcome(result) === 'unknown');
      setIsFirstLoad(false);
    });
    return () => {
      isOpen = false;
      stop();
    };
  }, [dispatch, coinId, baseCoinId, exchangeId, candleSizeMinutes, tries]);

  const retry = () => {
    setIsFirstLoad(true);
    setTries(tries + 1);
  };

  const countHint = () => {
    const hints = readHints();
    if (isCounted.current || hints >= HINTED_VISITS) return;
    isCounted.current = true;
    setIsHinting(false);
    dispatch(dismissDialog(SCROLL_PINCH_DIALOG_KEY, hints + 1));
  };

  if (isFirstLoad)
    return (
      <View style={styles.centre}>
        <ChartSkeleton size="lg" />
      </View>
    );
  if (!hasCandles) return <ChartNoData variant="flex" onRetry={hasFailed ? retry : undefined} />;
  return (
    <Animated.View entering={FadeIn.duration(motion.fast)} style={styles.fill}>
      <PairChart {...{ coinId, baseCoinId, exchangeId, onSelectCandle }} onTouch={countHint} />
      {isHinting && <ScrollPinchToolTip />}
      <ExpandButton name="ExitFullScreen" label={t('exitFullScreen')} onPress={() => dismiss?.()} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, centre: { flex: 1, justifyContent: 'center' } });
