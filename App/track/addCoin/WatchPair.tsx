import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getPortfolioAlerts } from '../../coin/alerts/actions.ts';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { loadMoreResults } from '../../markets/coinSearch/actions.ts';
import { selectCoinSearchModalCursor, selectCoinSearchModalResults } from '../../markets/coinSearch/selectors.ts';
import { searchLocations } from '../../markets/coinSearch/types.ts';
import { useCoinSearch } from '../../markets/coinSearch/useCoinSearch.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { fetchExchangeCoinPairs } from '../../markets/exchanges/actions.ts';
import {
  selectThunkGetExchangeCoinPairsCursor,
  selectThunkGetExchangePairBaseIds,
} from '../../markets/exchanges/selectors.ts';
import { getCoinPairId } from '../../markets/prices/coinPairId.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { SearchBar } from '../../ui/inputs/SearchBar.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLErrorText } from '../../ui/text/VLErrorText.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { withRouteParamsAsProps } from '../../ui/utils/withRouteParamsAsProps.tsx';
import { createCoinWatch, deleteCoinWatch } from '../coinWatches/actions.ts';
import { selectCoinWatchByCoinPairIdThunk } from '../coinWatches/selectors.ts';
import { selectPortfolioDefaultFiatCoin, selectSelectedPortfolioId } from '../portfolios/selectors.ts';
import { SelectRow } from '../transactionForm/SelectRow.tsx';
import { ExchangeSelector } from '../transactionInputs/ExchangeSelector.tsx';
import { useSharedRun } from '../transactionInputs/useSharedRun.ts';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';
import { WatchPairList } from './WatchPairList.tsx';

const location = searchLocations.MODAL;

interface Props {
  coinId: string;
  /** Empty for the global average. */
  exchangeId?: string;
}

function Page({ coinId, exchangeId: firstExchangeId = '' }: Props) {
  const { t, tLegacy } = useLocale();
  const { foreground, rules } = useThemeColors();
  const { dispatch, getState } = useAppStore();
  const dismiss = useDismiss();
  const coin = useVLCoin(coinId);
  const [exchangeId, setExchangeId] = useState(firstExchangeId);
  const [text, setText] = useState('');
  const [basesToWatch, setBasesToWatch] = useState<ReadonlySet<string>>(new Set());
  const [basesToUnwatch, setBasesToUnwatch] = useState<ReadonlyMap<string, string>>(new Map());
  const [hasNothingToSave, setHasNothingToSave] = useState(false);
  const [isSaving, setIsSaving] = useState(false);

  /** By id, the exchanges whose pairs could not be read. */
  const [failures, setFailures] = useState<Record<string, boolean>>({});
  const loadPairs = useCallback(
    async (isPressed = true) => {
      if (!exchangeId) return;
      const note = (hasFailed: boolean) => setFailures((held) => ({ ...held, [exchangeId]: hasFailed }));
      note(false);
      note((await dispatch(unaskedUnless(isPressed, fetchExchangeCoinPairs({ coinId, exchangeId })))).error === true);
    },
    [dispatch, coinId, exchangeId],
  );
  useEffect(() => void loadPairs(false), [loadPairs]);
  const arePairsKnown = useAppSelector(selectThunkGetExchangeCoinPairsCursor)({ coinId, exchangeId }) !== undefined;
  const search = useCoinSearch({ location }, exchangeId ? undefined : text);
  const load = exchangeId
    ? {
        isAnswered: arePairsKnown,
        hasFailed: !arePairsKnown && failures[exchangeId] === true,
        retry: () => void loadPairs(),
      }
    : search;

  const fiat = useAppSelector(selectPortfolioDefaultFiatCoin);
  const found = useAppSelector(selectCoinSearchModalResults);
  const getCoin = useAppSelector(selectCoinByIdThunk);
  const getBaseIds = useAppSelector(selectThunkGetExchangePairBaseIds);
  const getBaseCoins = (): Coin[] => {
    if (exchangeId) {
      return getBaseIds({ coinId, exchangeId })
        .flatMap((id) => getCoin({ coinId: id }) ?? [])
        .filter((base) => getCoinDisplaySymbol(base).toUpperCase().includes(text.trim().toUpperCase()));
    }
    const first = fiat && fiat.id !== coinId ? [fiat] : [];
    return [...first, ...(search.hasFailed ? [] : found).filter(({ id }) => id !== coinId && id !== fiat?.id)];
  };

  const loadMore = useSharedRun(async () => {
    const cursor = exchangeId
      ? selectThunkGetExchangeCoinPairsCursor(getState())({ coinId, exchangeId })
      : selectCoinSearchModalCursor(getState());
    if (load.hasFailed || !cursor?.hasMore || !cursor.next) return;
    if (exchangeId) await dispatch(fetchExchangeCoinPairs({ coinId, exchangeId, cursor: String(cursor.next) }));
    else await dispatch(loadMoreResults({ location, cursor: cursor.next }));
  });

  const toggle = (baseCoinId: string) => {
    setHasNothingToSave(false);
    const coinPairId = getCoinPairId({ coinId, baseCoinId });
    const watch = selectCoinWatchByCoinPairIdThunk(getState())({ coinPairId });
    if (watch) {
      const next = new Map(basesToUnwatch);
      if (!next.delete(baseCoinId)) next.set(baseCoinId, watch.id);
      setBasesToUnwatch(next);
    } else {
      const next = new Set(basesToWatch);
      if (!next.delete(baseCoinId)) next.add(baseCoinId);
      setBasesToWatch(next);
    }
  };

  const save = useAsyncCallbackWithLock(async () => {
    if (basesToWatch.size + basesToUnwatch.size === 0) {
      setHasNothingToSave(true);
      return;
    }
    setIsSaving(true);
    await Promise.all([
      ...[...basesToWatch].map((baseCoinId) => dispatch(createCoinWatch({ baseCoinId, coinId, exchangeId }))),
      ...[...basesToUnwatch.values()].map((coinWatchId) => dispatch(deleteCoinWatch({ coinWatchId }))),
    ]);
    // The server drops the alerts of these pairs alone.
    if (basesToUnwatch.size) await dispatch(getPortfolioAlerts({ portfolioId: selectSelectedPortfolioId(getState()) }));
    setIsSaving(false);
    dismiss?.();
  });

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader
        showBackArrow={false}
        showDismiss
        title={t('watch.addAssetPair', { asset: getCoinDisplaySymbol(coin) })}
      />
      <ExchangeSelector
        coinId={coinId}
        exchangeId={exchangeId}
        updateExchangeId={setExchangeId}
        showDismissButton={false}
        renderControl={({ onPress, selectedExchangeName }) => (
          <SelectRow label={tLegacy('exchange')} value={selectedExchangeName} onPress={onPress} />
        )}
      />
      <VLText role="heading" textStyle="H5" color={foreground} style={styles.heading}>
        {t('watch.selectTradingPair')}
      </VLText>
      <SearchBar placeholder={t('form.placeholder.search')} onChangeText={setText} style={styles.search} />
      <VLErrorText error={hasNothingToSave} style={styles.error}>
        {t('pleaseSelectAPair')}
      </VLErrorText>
      <WatchPairList
        coinId={coinId}
        baseCoins={getBaseCoins()}
        basesToWatch={basesToWatch}
        basesToUnwatch={basesToUnwatch}
        {...load}
        onToggleCoin={toggle}
        onEndReached={loadMore}
      />
      <View style={[styles.bar, { backgroundColor: rules }]}>
        <Button size="sm" variant="foreground" loading={isSaving} onPress={save}>
          {tLegacy('alert_form_save')}
        </Button>
      </View>
    </SafeAreaScreen>
  );
}

/** Chooses which pairs of a coin the selected portfolio follows. */
export const WatchPair = withRouteParamsAsProps(Page);

const styles = StyleSheet.create({
  heading: { marginTop: space[24], marginBottom: space[16], marginHorizontal: edge.text },
  search: { marginBottom: space[8], marginHorizontal: edge.box },
  error: { marginVertical: space[8], marginHorizontal: edge.text },
  bar: { height: 108, paddingTop: space[24], paddingBottom: 36, paddingHorizontal: edge.text },
});
