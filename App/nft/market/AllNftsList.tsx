import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { getFilteredNFTs } from '../actions.ts';
import { isSearching, type NftFilterForm, useFilterInProgress, writeNftFilter } from '../rules/filters.ts';
import { selectFilteredNFTs } from '../selectors.ts';
import type { NftRecord } from '../types.ts';
import { CardRow, toPairs } from './cards.tsx';
import { NftSearchNoResults, NftsForSaleEmptyState } from './emptyStates.tsx';
import { NftListingItem } from './NftListingItem.tsx';
import { FilterByModal, FilterSortNftsButtons, SortNftsModal, useCanFilter } from './sheets.tsx';
import { useWindows } from './useWindows.ts';

/** What the exchange offers, as the filters of its stack have it. */
export function AllNftsList() {
  const dispatch = useAppDispatch();
  const { foreground } = useThemeColors();
  const [form] = useForm<Partial<NftFilterForm>>();
  const [sortFunc, setSortFunc] = useState('');
  const [isFilterShown, showFilter, hideFilter] = useModalState();
  const [isSortShown, showSort, hideSort] = useModalState();
  const nfts = useAppSelector(selectFilteredNFTs);
  const session = useAppSelector(selectExchangeSession);
  const canFilter = useCanFilter();

  const nft_filter_string = writeNftFilter(form);
  const { isRefreshing, refresh, paging, list, ...state } = useWindows<NftRecord[]>({
    owner: session,
    query: `${sortFunc} ${nft_filter_string}`,
    isEmpty: !nfts.length,
    grows: !!form.searchString,
    load: async (window, isPressed) => {
      const { error, payload } = await dispatch(
        unaskedUnless(isPressed, getFilteredNFTs({ ...window, nft_filter_string, sortFunc })),
      );
      return { error, count: error ? 0 : (payload?.result?.nfts?.length ?? 0) };
    },
  });

  const isFiltered = useFilterInProgress(form.filterBySaleStatus, form.priceRangeMin, form.priceRangeMax);
  const isSearched = isSearching(form.searchActive, form.searchString);
  const empty =
    isSearched || isFiltered ? (
      <NftSearchNoResults filterInProgress={isFiltered} searchInProgress={isSearched} />
    ) : (
      <NftsForSaleEmptyState />
    );
  return (
    <View style={styles.fill}>
      <FlatList
        ref={list}
        {...paging}
        data={toPairs(nfts)}
        keyExtractor={([first]) => first?.id ?? ''}
        renderItem={({ item }) => (
          <CardRow>
            {item.map((nft) => (
              <NftListingItem key={nft.id} nft={nft} />
            ))}
          </CardRow>
        )}
        ListHeaderComponent={
          <FilterSortNftsButtons onFilterPress={canFilter ? showFilter : undefined} onSortPress={showSort} />
        }
        ListEmptyComponent={
          <EmptyList {...state} skeleton={null}>
            {empty}
          </EmptyList>
        }
        onEndReachedThreshold={0.5}
        keyboardShouldPersistTaps="handled"
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
        contentContainerStyle={styles.list}
      />
      <LoadingIndicator loading={state.isLoading && !isRefreshing} />
      <FilterByModal show={isFilterShown} dismiss={hideFilter} />
      <SortNftsModal show={isSortShown} dismiss={hideSort} sortFunc={sortFunc} setSortFunc={setSortFunc} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, list: { paddingBottom: 80 } });
