import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { lookUp } from '../../core/data.ts';
import { unaskedUnless } from '../../core/requests/exchange.ts';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { GhostButton } from '../../ui/buttons/GhostButton.tsx';
import { LoadingIndicator } from '../../ui/controls/LoadingIndicator.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { useForm } from '../../ui/form/useForm.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { textStyles } from '../../ui/text/textStyles.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { getNFTCollectionNames } from '../actions.ts';
import { isSearching, type NftFilterForm, useDisabledIssuer } from '../rules/filters.ts';
import { selectExampleNFTMap, selectNFTCollectionNames } from '../selectors.ts';
import { CardRow, toPairs } from './cards.tsx';
import { NFTCollectionListItem } from './collectionCards.tsx';
import { NftSearchNoResults } from './emptyStates.tsx';
import { useWindows } from './useWindows.ts';

/** The chain on which a collection lies. */
const CollectionType = { sol: 'sol', eth: 'eth', tovra: 'tovra', all: 'all' } as const;
type CollectionType = keyof typeof CollectionType;

interface SwitchProps {
  collectionType: CollectionType;
  setCollectionType: (type: CollectionType) => void;
}

export function CollectionTypeSwitch({ collectionType, setCollectionType }: SwitchProps) {
  const { foreground, text2, ui1 } = useThemeColors();
  const { t } = useLocale();
  const names = { sol: t('solana'), eth: 'Ethereum', tovra: t('nft.tovra'), all: t('all') };
  return (
    <View style={styles.types}>
      {(Object.keys(CollectionType) as CollectionType[]).map((type) => {
        const isChosen = type === collectionType;
        return (
          <GhostButton
            key={type}
            aria-selected={isChosen}
            onPress={() => setCollectionType(type)}
            style={[styles.type, isChosen && { backgroundColor: ui1 }]}
            textStyle={isChosen ? [textStyles.smallBold, { color: foreground }] : { color: text2 }}
          >
            {names[type]}
          </GhostButton>
        );
      })}
    </View>
  );
}

export function AllCollectionsList() {
  const dispatch = useAppDispatch();
  const { foreground } = useThemeColors();
  const [{ searchString, searchActive }] = useForm<Partial<NftFilterForm>>();
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const [chosen, choose] = useState<CollectionType>(CollectionType.sol);
  const collectionType = isAmerican ? chosen : CollectionType.all;
  const names = useAppSelector(selectNFTCollectionNames);
  const session = useAppSelector(selectExchangeSession);
  // The Invest tab may have brought the names, but a card whose creator is not known stays out of sight.
  const areUnknownHidden = useDisabledIssuer(undefined);
  const isAnyKnown = useAppSelector((state) => names.some((name) => !!lookUp(selectExampleNFTMap(state), name)));
  const isHidden = areUnknownHidden && !isAnyKnown;

  const { isRefreshing, refresh, paging, list, ...state } = useWindows<string[]>({
    owner: session,
    query: `${collectionType} ${searchString}`,
    isEmpty: !names.length || isHidden,
    load: async (window, isPressed) => {
      const { error, payload } = await dispatch(
        unaskedUnless(isPressed, getNFTCollectionNames({ ...window, collectionType, searchTerm: searchString })),
      );
      return { error, count: error ? 0 : (payload?.result?.collections?.length ?? 0) };
    },
  });
  const isBlank = state.hasFailed && isHidden;
  return (
    <View style={styles.fill}>
      <FlatList
        ref={list}
        {...paging}
        data={isBlank ? [] : toPairs([...new Set(names)])}
        keyExtractor={([first]) => first ?? ''}
        renderItem={({ item }) => (
          <CardRow>
            {item.map((name) => (
              <NFTCollectionListItem key={name} collectionName={name} />
            ))}
          </CardRow>
        )}
        ListHeaderComponent={
          isAmerican ? <CollectionTypeSwitch collectionType={chosen} setCollectionType={choose} /> : undefined
        }
        ListEmptyComponent={
          <EmptyList {...state} skeleton={null}>
            {isSearching(searchActive, searchString) && <NftSearchNoResults />}
          </EmptyList>
        }
        onEndReachedThreshold={0.5}
        keyboardShouldPersistTaps="handled"
        refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
        contentContainerStyle={styles.list}
      />
      <LoadingIndicator loading={state.isLoading && !isRefreshing} />
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  list: { paddingBottom: 50 },
  // As wide as its name needs: in a quarter of the row the longest would be written smaller.
  type: { flex: 0, flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  types: { flexDirection: 'row', gap: space[8], marginHorizontal: edge.exchange, marginBottom: space[16] },
});
