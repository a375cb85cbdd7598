import { FlatList, Image, StyleSheet, View } from 'react-native';
import { useAppSelector } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { RefreshControl } from '../../device/RefreshControl';
import { mainNav } from '../../shell/open/mainNav.ts';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Skeleton } from '../../ui/controls/Skeleton.tsx';
import { SkeletonShimmer } from '../../ui/controls/SkeletonShimmer.tsx';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { EmptyState } from '../../ui/empty/EmptyState.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { edge, heights, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getNFTBalances } from '../actions.ts';
import { VideoBadge } from '../market/cards.tsx';
import { useNftNavigation } from '../routes.ts';
import { getNFTThumbnail, useCollectionRequiresHighQualityImg } from '../rules/media.ts';
import { selectOwnedNFTs } from '../selectors.ts';
import type { NftRecord } from '../types.ts';

const side = 351;
const height = 441;

export function GalleryNftItem({ nft }: { nft: NftRecord }) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  const { navigate } = useNftNavigation();
  const quality = useCollectionRequiresHighQualityImg(nft.collection) ? 98 : undefined;
  return (
    <Touchable
      role="link"
      aria-label={nft.name}
      onPress={() => navigate('NftDetails', { nftId: nft.id })}
      style={styles.card}
    >
      {nft.imageUrl ? (
        <Image
          aria-hidden
          source={{ uri: getNFTThumbnail(nft, { width: side, height: side, quality }) }}
          style={styles.picture}
        />
      ) : (
        <View style={styles.picture} />
      )}
      {nft.videoUrl && <VideoBadge />}
      <View style={styles.texts}>
        <VLText textStyle="small" color={text2} numberOfLines={1}>
          {nft.collection}
        </VLText>
        <VLText textStyle="H5" color={foreground} numberOfLines={2}>
          {nft.name}
        </VLText>
      </View>
    </Touchable>
  );
}

function EmptyNftGallery() {
  const { t } = useLocale();
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  return (
    <EmptyState title={t('nft.yourNftGalleryIsEmpty')} text={t('nft.nftsYouPurchaseWillAppearHere')}>
      {isAmerican && (
        <CompactButton
          height={heights.outlined}
          textStyle="smallBold"
          onPress={() => mainNav.navigate('NftStack')}
          style={{ alignSelf: 'flex-start' }}
        >
          {t('nft.seeAllNFTsForSale')}
        </CompactButton>
      )}
    </EmptyState>
  );
}

const Waiting = () => (
  <SkeletonShimmer
    skeleton={
      <View style={{ marginHorizontal: edge.exchange }}>
        <Skeleton height={height} borderRadius={radius.card} />
      </View>
    }
  />
);

export function NftGalleryList() {
  const { foreground } = useThemeColors();
  const nfts = useAppSelector(selectOwnedNFTs);
  const { isRefreshing, refresh, ...state } = usePersonalLoad(() => [getNFTBalances()]);
  return (
    <FlatList
      data={nfts}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <GalleryNftItem nft={item} />}
      ListEmptyComponent={
        <EmptyList {...state} skeleton={<Waiting />}>
          <EmptyNftGallery />
        </EmptyList>
      }
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} tintColor={foreground} />}
      contentContainerStyle={{ paddingBottom: 50 }}
    />
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    card: {
      height,
      overflow: 'hidden',
      marginHorizontal: edge.exchange,
      marginBottom: space[16],
      borderRadius: radius.card,
      backgroundColor: colors.rules,
    },
    picture: { width: '100%', height: side, backgroundColor: colors.ui1 },
    texts: { flex: 1, justifyContent: 'center', gap: 2, paddingHorizontal: space[16] },
  });
