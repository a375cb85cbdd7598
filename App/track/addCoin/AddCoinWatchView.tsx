import { useNavigation } from '@react-navigation/native';
import { randomUUID } from 'expo-crypto';
import { useEffect, useRef, useState } from 'react';
import { FlatList, Platform, StyleSheet, View } from 'react-native';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { clearSearchResults } from '../../markets/coinSearch/actions.ts';
import { selectCoinSearchModalResults, selectCoinSearchModalSearchTerm } from '../../markets/coinSearch/selectors.ts';
import { useCoinSearch } from '../../markets/coinSearch/useCoinSearch.ts';
import type { Coin } from '../../markets/coins/types.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { LoadingOverlay } from '../../ui/controls/LoadingOverlay.tsx';
import { LoadFailed } from '../../ui/empty/LoadFailed.tsx';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useLayout } from '../../ui/utils/useLayout.ts';
import { selectTransactionsByCoinIdThunk } from '../portfolios/selectors.ts';
import { MODE_TYPES, type TransactionFormParams } from '../transactionForm/types.ts';
import { modalPlace, useModalCoinSearch } from '../transactionInputs/useModalCoinSearch.ts';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';
import { AddCoinWatchHeader } from './AddCoinWatchHeader.tsx';
import { AddCoinWatchItem } from './AddCoinWatchItem.tsx';
import { AddCoinWatchStickyHeader, stickyHeaderHeight } from './AddCoinWatchStickyHeader.tsx';
import { CoinSearchEmptyState } from './CoinSearchEmptyState.tsx';
import { CoinSearchSkeleton } from './CoinSearchSkeleton.tsx';
import { useSearchImpressionsOnItemsChanged } from './useSearchImpressionsOnItemsChanged.ts';

/** Stands for the search row, which stays at the top. */
const searchRow = { id: 'EmptyCoin' } as const;
type Entry = Coin | typeof searchRow;
const isSearchRow = (entry: Entry): entry is typeof searchRow => entry === searchRow;

const rowHeight = 64;
const viewability = { minimumViewTime: 500, viewAreaCoveragePercentThreshold: 50 };

/** Adds a coin to the selected portfolio. */
export function AddCoinWatchView() {
  const { tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  const dismiss = useDismiss();
  const [viewSessionId] = useState(randomUUID);
  const [isAdding, setAdding] = useState(false);
  const [promptCoinId, setPromptCoinId] = useState<string>();
  const [text, setText] = useState('');
  const searchTerm = useAppSelector(selectCoinSearchModalSearchTerm);
  const { isAnswered, hasFailed, retry } = useCoinSearch(modalPlace, text);
  const held = useAppSelector(selectCoinSearchModalResults);
  // While an answer is to come, what was found before stays.
  const results = hasFailed ? [] : held;
  useEffect(() => () => void dispatch(clearSearchResults(modalPlace.location)), [dispatch]);
  const { loadMore } = useModalCoinSearch();
  const reportImpressions = useSearchImpressionsOnItemsChanged({
    getSearchTerm: () => selectCoinSearchModalSearchTerm(getState()),
    viewSessionId,
    type: 'coin',
  });

  const list = useRef<FlatList<Entry>>(null);
  const offset = useRef(0);
  const [headerLayout, measureHeader] = useLayout();
  const headerHeight = headerLayout?.height ?? 0;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const scrollTo = (top: number) => {
    if (headerHeight && offset.current <= headerHeight) list.current?.scrollToOffset({ offset: top });
  };

  // Two coins tapped in a row are both added, but there is only one modal to close.
  const isDone = useRef(false);
  const finish = () => {
    if (isDone.current) return;
    isDone.current = true;
    dismiss?.();
    showVLSuccessBanner(tLegacy('coin_added'));
  };

  const renderFooter = () => {
    if (!hasFailed && !results.length) return isAnswered ? <CoinSearchEmptyState /> : <CoinSearchSkeleton />;
    // So that the search field can always stand at the top.
    return hasFailed || searchTerm ? (
      <View style={styles.footer}>{hasFailed && <LoadFailed onRetry={retry} />}</View>
    ) : undefined;
  };

  return (
    <SafeAreaScreen setInsets={{ top: true }}>
      <ScreenHeader showBackArrow={false} showDismiss />
      <FlatList<Entry>
        ref={list}
        data={[searchRow, ...results]}
        keyExtractor={({ id }) => id}
        getItemLayout={(_data, index) => ({
          index,
          length: index === 0 ? stickyHeaderHeight : rowHeight,
          offset: headerHeight + (index === 0 ? 0 : stickyHeaderHeight + (index - 1) * rowHeight),
        })}
        renderItem={({ item }) =>
          isSearchRow(item) ? (
            <AddCoinWatchStickyHeader
              onSearchFocus={() => {
                clearTimeout(timer.current);
                scrollTo(headerHeight);
              }}
              // Not at once: the tap that took the focus away may still be on a coin, which must not move.
              onSearchBlur={() => {
                timer.current = setTimeout(() => scrollTo(0), 250);
              }}
              onSearch={setText}
            />
          ) : (
            <AddCoinWatchItem
              coin={item}
              viewSessionId={viewSessionId}
              setLoading={setAdding}
              onAdded={finish}
              onFound={setPromptCoinId}
            />
          )
        }
        stickyHeaderIndices={[1]}
        ListHeaderComponent={
          <View onLayout={measureHeader}>
            <AddCoinWatchHeader />
          </View>
        }
        ListFooterComponent={renderFooter()}
        initialNumToRender={15}
        // A browser takes any scrolling for a drag, also that to the search field: it would lose the focus at once.
        keyboardDismissMode={Platform.OS === 'web' ? 'none' : 'on-drag'}
        keyboardShouldPersistTaps="handled"
        onEndReached={hasFailed ? undefined : loadMore}
        onEndReachedThreshold={2.5}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
        }}
        scrollEventThrottle={16}
        onViewableItemsChanged={reportImpressions}
        viewabilityConfig={viewability}
      />
      <LoadingOverlay animate={isAdding || (!isAnswered && results.length > 0)} />
      {promptCoinId && <AlreadyThere coinId={promptCoinId} onClose={() => setPromptCoinId(undefined)} />}
    </SafeAreaScreen>
  );
}

function AlreadyThere({ coinId, onClose }: { coinId: string; onClose: () => void }) {
  const { t, tLegacy } = useLocale();
  const { navigate } = useNavigation<{
    navigate: (route: 'Transaction Form', params: TransactionFormParams) => void;
  }>();
  const symbol = getCoinDisplaySymbol(useVLCoin(coinId));
  const { transactions } = useAppSelector(selectTransactionsByCoinIdThunk)({ coinId });
  const addTransaction = () => {
    const last = transactions?.[0];
    navigate('Transaction Form', {
      baseCoinId: last?.baseCoin?.id,
      coinId,
      exchangeId: last?.exchange?.id,
      mode: MODE_TYPES.CREATE,
      fromCoinSearchModal: true,
    });
    onClose();
  };
  return (
    <PromptModal
      visible
      titleText={tLegacy('coin_already_in_portfolio', { symbol })}
      subText={t('transactions.wouldYouLikeToAddAsset', { asset: symbol })}
      buttonText={tLegacy('buttons_add_transaction')}
      onButtonPress={addTransaction}
      textOptionText={t('form.cancel.button')}
      onTextOptionPress={onClose}
    />
  );
}

const styles = StyleSheet.create({ footer: { height: windowDimensions.height } });
