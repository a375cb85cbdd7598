import { type NavigationProp, type ParamListBase, useIsFocused } from '@react-navigation/native';
import { type Ref, use, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { unasked, unaskedUnless } from '../../core/requests/exchange.ts';
import { getOutcome } from '../../core/requests/outcome.ts';
import { changeCoinPairTimeFrame, dismissDialog } from '../../core/settings/actions.ts';
import { type CoinPairTimeFrame, coinPairTimeFrames } from '../../core/settings/constants.ts';
import { selectCoinPairTimeFrame, selectDismissedDialogs } from '../../core/settings/selectors.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { useReturnToApp } from '../../device/appState.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { ChartTypeModal } from '../../markets/coinChart/ChartTypeModal.tsx';
import { CHART_MODAL_DIALOG_KEY, CHART_TOGGLE_DIALOG_KEY } from '../../markets/coinChart/dialogs.ts';
import { getExchangeIntegrationDetails } from '../../markets/exchanges/actions.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { SignalItem } from '../../news/signalItem/SignalItem.tsx';
import { SignalList } from '../../news/signalItem/SignalList.tsx';
import { getCoinSignals, getNextCoinSignals } from '../../news/signals/actions.ts';
import { selectSignalFeedByCoinIdHasMoreThunk, selectSignalFeedByCoinIdThunk } from '../../news/signals/selectors.ts';
import type { Signal } from '../../news/signals/types.ts';
import { BottomBar } from '../../ui/controls/BottomBar.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { CoinWatchActions } from '../actions/CoinWatchActions.tsx';
import { CoinNotListedPlaceholder } from '../banners/CoinNotListedPlaceholder.tsx';
import { CoinViewContext } from '../coinView/CoinViewContext.ts';
import { SectionTitle } from '../coinView/SectionTitle.tsx';
import { DETAILS_TAB } from '../coinView/tabs.ts';
import { CoinNotOnSignalEmptyState } from '../figures/CoinNotOnSignalEmptyState.tsx';
import { loadPair } from './loadPair.ts';
import { PairHead } from './PairHead.tsx';

export interface CoinDetailsTabHandle {
  refresh: () => void;
}

interface Props {
  ref?: Ref<CoinDetailsTabHandle>;
  displayPriceInBase?: string;
  isPricingEnabled: boolean;
  /** It is the tab in view. */
  isShown: boolean;
  lock: () => void;
  locked: boolean;
  navigation: NavigationProp<ParamListBase>;
  tabAnalyticsFunc: (pageKey: string, userRefreshed?: boolean) => void;
  /** Asked for by a link: it becomes the user's time frame. */
  timePeriod?: string;
  unlock: () => void;
  volumeEnabled: boolean;
}

const isTimeFrame = (text?: string): text is CoinPairTimeFrame =>
  Object.values<string | undefined>(coinPairTimeFrames).includes(text);

const keyOf = ({ text }: Signal, index: number) => `${text}${index}`;
const Line = () => <Divider fullWidth={false} />;

/** The pair's price, chart and figures, and below them what the coin's team writes. */
export function CoinDetailsTab({
  ref,
  displayPriceInBase,
  isPricingEnabled,
  isShown,
  lock,
  locked,
  navigation,
  tabAnalyticsFunc,
  timePeriod,
  unlock,
  volumeEnabled,
}: Props) {
  const { coinId, baseCoinId, exchangeId } = use(CoinViewContext);
  const { dispatch, getState } = useAppStore();
  const { tLegacy } = useLocale();
  const { foreground } = useThemeColors();
  const isFocused = useIsFocused();
  const timeFrame = useAppSelector(selectCoinPairTimeFrame);
  const signals = useAppSelector((state) => selectSignalFeedByCoinIdThunk(state)(coinId));
  const [loading, setLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const [signalsLoading, setSignalsLoading] = useState(true);
  const [haveSignalsFailed, setHaveSignalsFailed] = useState(false);

  const lastRun = useRef({ subject: '', at: 0 });
  const refresh = async (initial = false) => {
    if (!coinId) return setLoading(false);
    const run = {
      subject: `${getCoinPairId({ coinId, baseCoinId, exchangeId })} ${selectCoinPairTimeFrame(getState())}`,
      at: Date.now(),
    };
    // Several causes of one change ask at once. Another pair or time frame is never kept waiting.
    if (run.subject === lastRun.current.subject && run.at - lastRun.current.at < 250) return;
    lastRun.current = run;
    if (!initial) tabAnalyticsFunc(DETAILS_TAB, true);
    setLoading(true);
    const read = loadPair({ coinId, baseCoinId, exchangeId });
    const outcome = await dispatch(initial ? unasked(read) : read);
    if (lastRun.current !== run) return;
    setHasFailed(outcome === 'unknown');
    setLoading(false);
  };
  useImperativeHandle(ref, () => ({ refresh: () => void refresh() }));

  const loadSignals = async (isPressed = true) => {
    setHaveSignalsFailed(
      getOutcome(await dispatch(unaskedUnless(isPressed, getCoinSignals({ coinId })))) === 'unknown',
    );
    setSignalsLoading(false);
  };
  const retrySignals = () => {
    setSignalsLoading(true);
    void loadSignals();
  };
  const loadFirst = useEffectEvent(() => {
    if (!coinId) return setSignalsLoading(false);
    void dispatch(unasked(getExchangeIntegrationDetails({ coinId })));
    void loadSignals(false);
  });
  const shownTimeFrame = useRef(timeFrame);
  const open = useEffectEvent(() => {
    if (isTimeFrame(timePeriod)) {
      shownTimeFrame.current = timePeriod;
      dispatch(changeCoinPairTimeFrame(timePeriod));
    }
    void refresh(true);
  });
  useEffect(() => {
    open();
    return whenIdle(loadFirst);
  }, []);

  useReturnToApp(() => void refresh(true));

  // The full-screen chart changes it, too: then the figures follow when the user is back.
  const followTimeFrame = useEffectEvent(() => {
    if (!isFocused || shownTimeFrame.current === timeFrame) return;
    shownTimeFrame.current = timeFrame;
    void refresh();
  });
  useEffect(() => followTimeFrame(), [timeFrame, isFocused]);

  const pull = useDebouncedCallback(() => {
    void loadSignals();
    void refresh();
  });
  const loadMoreSignals = useDebouncedCallback(() => {
    if (selectSignalFeedByCoinIdHasMoreThunk(getState())(coinId)) void dispatch(getNextCoinSignals({ coinId }));
  }, 500);

  /** The first touch after the chart type was chosen ends the hint that points at its switch. */
  const endHint = () => {
    const dismissed = selectDismissedDialogs(getState());
    if (dismissed?.[CHART_MODAL_DIALOG_KEY] && !dismissed[CHART_TOGGLE_DIALOG_KEY])
      dispatch(dismissDialog(CHART_TOGGLE_DIALOG_KEY));
    return false;
  };

  const head = isPricingEnabled ? (
    <PairHead
      displayPriceInBase={displayPriceInBase}
      loading={loading}
      onRetry={hasFailed ? () => void refresh() : undefined}
      lock={lock}
      navigation={navigation}
      unlock={unlock}
      volumeEnabled={volumeEnabled}
    />
  ) : (
    <>
      <CoinNotListedPlaceholder />
      <View style={styles.inset}>
        <SectionTitle title={tLegacy('signal_signals')} />
      </View>
    </>
  );

  return (
    <View style={styles.tab} onStartShouldSetResponderCapture={endHint}>
      <SignalList
        analyticsSourceKey={DETAILS_TAB}
        data={signals}
        keyExtractor={keyOf}
        renderItem={({ item }) => <SignalItem item={item} analyticsSourceKey={DETAILS_TAB} navigation={navigation} />}
        ItemSeparatorComponent={Line}
        ListHeaderComponent={head}
        ListEmptyComponent={
          <View style={styles.inset}>
            {haveSignalsFailed && !signalsLoading ? (
              <LoadFailed inset={0} onRetry={retrySignals} />
            ) : (
              <CoinNotOnSignalEmptyState loading={signalsLoading} />
            )}
          </View>
        }
        onEndReached={loadMoreSignals}
        onEndReachedThreshold={2.5}
        refreshControl={<RefreshControl refreshing={false} onRefresh={pull} tintColor={foreground} />}
        scrollEnabled={!locked}
        showsVerticalScrollIndicator={false}
        style={styles.tab}
      />
      <BottomBar style={styles.bar}>
        <CoinWatchActions navigation={navigation} />
      </BottomBar>
      <ChartTypeModal visible={isFocused && isShown} />
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  bar: { position: 'relative', paddingHorizontal: edge.coin },
  inset: { paddingHorizontal: edge.coin },
});
