/*
 * Polls the portfolio every 10 seconds while an import runs, and shows a status line for that
 * time. The number in run drives it: a first import found in the store or a newExchangeConnection
 * event makes it non-zero, which starts the poll. An answer without error that leaves no first
 * import in the store sets it back to 0, loads the coin watches and announces the end to the rest
 * of the app.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { unasked } from '../../core/requests/exchange.ts';
import { poll } from '../../core/requests/poll.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { appEvents } from '../../shell/open/events.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getCoinWatches } from '../coinWatches/actions.ts';
import { getPortfolio } from '../portfolios/actions.ts';
import { selectPortfolioByIdThunk } from '../portfolios/selectors.ts';
import { isFirstImport } from '../portfolios/syncs.ts';

/**
 * A portfolio that is not in the store, or has no list of syncs, counts as not syncing.
 */
const selectIsSyncing = (state: RootState, portfolioId: string) =>
  selectPortfolioByIdThunk(state)({ portfolioId })?.portfolioSyncs?.some(isFirstImport) ?? false;

/** Watches over the first import from an exchange account, and brings in what it brought. */
export function PortfolioSyncPoller({ portfolioId }: { portfolioId: string }) {
  const { text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  const isSyncing = useAppSelector((state) => selectIsSyncing(state, portfolioId));
  /** 0 while idle; each start has another number. */
  const [run, setRun] = useState(0);

  useEffect(() => {
    // A run already going keeps its number, so this does not restart a poll that the event has
    // started.
    if (isSyncing) setRun((last) => last || 1);
  }, [isSyncing]);
  useEffect(
    () =>
      appEvents.on('newExchangeConnection', (event) => {
        // Counting up, say from 1 to 2, reruns the effect below: the old poll stops and a full new
        // interval begins.
        if (event.portfolioId === portfolioId) setRun((last) => last + 1);
      }),
    [portfolioId],
  );

  // As an effect event it reads the current props without being a dependency that would restart
  // the poll.
  const finish = useEffectEvent(() => {
    setRun(0);
    void dispatch(unasked(getCoinWatches({ portfolioId })));
    appEvents.emit('completedPortfolioSync', { portfolioId });
  });
  useEffect(() => {
    if (!run) return;
    const stop = poll(
      10_000,
      () => dispatch(unasked(getPortfolio({ portfolioId }))),
      ({ error }) => {
        // After an error the state of the import is unknown, so polling goes on. The store is read
        // afresh, because isSyncing from the render would be out of date here.
        if (error || selectIsSyncing(getState(), portfolioId)) return;
        stop();
        finish();
      },
    );
    return stop;
  }, [run, portfolioId, dispatch, getState]);

  if (!run) return null;
  return (
    <>
      <View role="status" style={styles.line}>
        <ActivityIndicator color={text2} />
        <VLText textStyle="small" color={text2} numberOfLines={1}>
          {tLegacy('establishing_exchange_connection')}
        </VLText>
      </View>
      <Divider />
    </>
  );
}

const styles = StyleSheet.create({
  line: { height: 50, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space[12] },
});
