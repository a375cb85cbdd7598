import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { getOutcome } from '../../core/requests/outcome.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import type { Window } from '../actions.ts';
import { getCollection, getExampleNFT, getFilteredNFTs, getNFTCollectionsAndStats, getNftTraits } from '../actions.ts';
import { useSelectNFTsByCollection } from '../hooks.ts';
import type { NftRoutes } from '../routes.ts';
import { isSearching, type NftFilterForm, useFilterInProgress, writeCollectionFilter } from '../rules/filters.ts';
import { selectNFTsByCollection } from '../selectors.ts';
import type { NftRecord } from '../types.ts';
import { getCollectionKey } from '../windows.ts';
import { AnimatedProfileHeader, foldedHeight, headRoom } from './AnimatedProfileHeader.tsx';
import { CollectionHeader } from './CollectionHeader.tsx';
import { CardRow, toPairs } from './cards.tsx';
import { CollectionForSaleEmptyState, NftSearchNoResults } from './emptyStates.tsx';
import { SearchHeader } from './NftHomeScreen.tsx';
import { NftListingItem } from './NftListingItem.tsx';
import { FilterNFTCollectionModal, SortNftsModal, useCanFilter } from './sheets.tsx';
import { getCollectionPicture, getLinks, useKnownCollection } from './useCollection.ts';
import { useWindows } from './useWindows.ts';

/** "buttons" stays at the top while the rest is scrolled. */
type Row = NftRecord[] | 'buttons';

/** The NFTs of one collection. */
export function NFTCollection() {
  const { collection = '', ...params } = useRoute<RouteProp<NftRoutes, 'NftCollection'>>().params ?? {};
  const known = useKnownCollection(collection);
  const { record, example } = known;
  // A link may name the collection alone.
  const issuer = params.issuer || example?.issuer || '';
  const [styles, { foreground }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const session = useAppSelector(selectExchangeSession);
  const [form] = useForm<Partial<NftFilterForm>>();
  const canFilter = useCanFilter();
  const [search, setSearch] = useState<string>();
  const [sortFunc, setSortFunc] = useState('');
  const [isFilterShown, showFilter, hideFilter] = useModalState();
  const [isSortShown, showSort, hideSort] = useModalState();
  const key = getCollectionKey(issuer, collection);
  const nfts = useSelectNFTsByCollection(key);

  const nft_filter_string = writeCollectionFilter(form, { collection, issuer, search: search ?? '' });
  const isOpen = search !== undefined;
  const position = useSharedValue(0);
  /** Where the rows that stay change, the list begins anew. */
  const turnSearch = (text?: string) => {
    position.set(0);
    setSearch(text);
  };
  const headHeight = useRef(0);
  const isPulled = useRef(false);
  const load = async (window: Window, isPressed: boolean) => {
    if (!collection) return { count: 0 };
    const others = window.startInclusive
      ? []
      : [
          getCollection(collection),
          isPulled.current ? getNFTCollectionsAndStats() : getNftTraits({ collection, include_not_for_sale: true }),
          ...(example ? [] : [getExampleNFT({ collection })]),
        ];
    const [found, ...answers] = await Promise.all([
      // Once its creator is known, the list begins anew.
      issuer
        ? dispatch(unaskedUnless(isPressed, getFilteredNFTs({ ...window, nft_filter_string, sortFunc })))
        : undefined,
      ...others.map((request) => dispatch<unknown>(unaskedUnless<RequestAction>(isPressed, request))),
    ]);
    // Before its creator is known nobody can say what there is of a collection. One that does not exist has none.
    if (!found) return { error: answers.some((answer) => getOutcome(answer) === 'unknown'), count: 0 };
    return { error: found.error, count: found.error ? 0 : (found.payload?.result?.nfts?.length ?? 0) };
  };
  const { isRefreshing, refresh, reload, paging, list, ...state } = useWindows<Row>({
    owner: `${session} ${issuer}`,
    query: `${sortFunc} ${nft_filter_string}`,
    isEmpty: !nfts.length,
    load,
    // To where the buttons stay, unless the page still shows more.
    getStart: () => (isOpen ? 0 : Math.min(position.get(), headHeight.current)),
  });
  // Another search or filter leaves the page around the list as it is.
  const { isFirst: isLoading } = state;
  useEffect(() => {
    // The list that comes next begins at its top.
    if (isLoading) position.set(0);
  }, [isLoading, position]);
  const pull = async () => {
    isPulled.current = true;
    await refresh();
    isPulled.current = false;
  };
  // The store keeps the list of one collection. Another may have been looked at in between.
  const latestReload = useRef(reload);
  useEffect(() => {
    latestReload.current = reload;
  });
  useFocusEffect(
    useCallback(() => {
      if (!selectNFTsByCollection(getState())[key]) void latestReload.current();
    }, [getState, key]),
  );

  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    position.set(contentOffset.y);
  });

  const isSearched = isSearching(isOpen, search);
  const isFiltered = useFilterInProgress(form.filterBySaleStatus, form.priceRangeMin, form.priceRangeMax);
  const empty =
    isSearched || isFiltered ? (
      <NftSearchNoResults filterInProgress={isFiltered} searchInProgress={isSearched} />
    ) : (
      <CollectionForSaleEmptyState />
    );
  const buttons = (
    <View style={styles.buttons}>
      <Touchable aria-label={t('nft.searchAllNFTs')} onPress={() => turnSearch('')} style={styles.searchButton}>
        <Icon name="explore_selected" size={20} color={foreground} />
      </Touchable>
      {canFilter && (
        <GhostButton onPress={showFilter} textStyle={{ color: foreground }}>
          {t('filter')}
        </GhostButton>
      )}
      <GhostButton onPress={showSort} textStyle={{ color: foreground }}>
        {t('sort')}
      </GhostButton>
    </View>
  );
  const rows: Row[] = [...(isOpen ? [] : (['buttons'] as const)), ...toPairs(nfts)];
  const measureHead = ({ nativeEvent }: LayoutChangeEvent) => {
    headHeight.current = nativeEvent.layout.height;
  };
  const head = (
    <View onLayout={measureHead} style={styles.head}>
      <CollectionHeader
        collectionHeader={collection}
        description={record?.collectionDict?.description || example?.description}
        floorPrice={record ? (record.floor_price ?? 0) : '-'}
        floorPriceCurrency={record?.floor_price_currency || 'USD'}
        isVerified={record?.isVerified}
        items={record?.total ?? '-'}
        openAuction={record?.open_auctions ?? '-'}
        volume={record?.volume}
      />
    </View>
  );

  return (
    <SafeAreaScreen setInsets={isOpen || isLoading ? { top: true } : {}}>
      {isOpen ? (
        <SearchHeader
          value={search}
          placeholder={t('nft.searchAllNFTs')}
          onChangeText={setSearch}
          onCancel={() => turnSearch()}
        />
      ) : isLoading ? (
        <ScreenHeader title={collection} />
      ) : (
        <AnimatedProfileHeader
          bannerImage={getCollectionPicture(known, 'bannerImageUrl') ?? null}
          profileImage={getCollectionPicture(known, 'avatarImageUrl') ?? null}
          {...getLinks(known)}
          text={collection}
          goBack={goBack}
          position={position}
        />
      )}
      {isLoading ? (
        <View style={styles.fill}>
          <LoadingIndicator loading />
        </View>
      ) : (
        // A pulled list would take its own margin twice.
        <View style={isOpen ? styles.fill : styles.folded}>
          <Animated.FlatList
            key={String(isOpen)}
            ref={list}
            {...paging}
            onScroll={onScroll}
            scrollEventThrottle={16}
            data={rows}
            keyExtractor={(row) => (row === 'buttons' ? row : (row[0]?.id ?? ''))}
            renderItem={({ item: row }) =>
              row === 'buttons' ? (
                buttons
              ) : (
                <CardRow>
                  {row.map((nft) => (
                    <NftListingItem key={nft.id} nft={nft} />
                  ))}
                </CardRow>
              )
            }
            ListHeaderComponent={isOpen ? undefined : head}
            stickyHeaderIndices={isOpen ? undefined : [1]}
            ListFooterComponent={
              nfts.length ? undefined : (
                <EmptyList {...state} skeleton={null}>
                  {empty}
                </EmptyList>
              )
            }
            onEndReachedThreshold={0.5}
            keyboardShouldPersistTaps="handled"
            refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={pull} tintColor={foreground} />}
            contentContainerStyle={styles.content}
          />
        </View>
      )}
      <FilterNFTCollectionModal collection={collection} show={isFilterShown} dismiss={hideFilter} />
      <SortNftsModal show={isSortShown} dismiss={hideSort} sortFunc={sortFunc} setSortFunc={setSortFunc} />
    </SafeAreaScreen>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    fill: { flex: 1 },
    folded: { flex: 1, marginTop: foldedHeight },
    content: { paddingBottom: 80 },
    head: { paddingTop: headRoom, paddingHorizontal: edge.exchange, paddingBottom: space[8] },
    buttons: {
      flexDirection: 'row',
      gap: 10,
      paddingHorizontal: edge.exchange,
      paddingVertical: space[8],
      backgroundColor: colors.background,
    },
    searchButton: {
      width: 44,
      height: 38,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.ui1,
      borderRadius: radius.chip,
    },
  });
