import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { EmptyList } from '../../ui/empty/EmptyList.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PRICE_FALLBACK_SYMBOL } from '../../ui/price/currencySign.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { selectAnybody, usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getNFTCollectionNames } from '../actions.ts';
import { useSelectCollectionNamesByIssuer } from '../hooks.ts';
import type { NftRoutes } from '../routes.ts';
import { AnimatedProfileHeader, foldedHeight, headRoom } from './AnimatedProfileHeader.tsx';
import { NFTCollectionItem } from './collectionCards.tsx';
import { getCollectionPicture, getLinks, useKnownCollection } from './useCollection.ts';

export function IssuerHeaderItem({
  issuerHeader,
  collectionLength,
}: {
  issuerHeader: string;
  /** Missing while it is not known. */
  collectionLength: number | undefined;
}) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  return (
    <View style={styles.head}>
      <VLText role="heading" textStyle="H3" color={foreground}>
        {issuerHeader}
      </VLText>
      <VLText textStyle="p" color={text2}>
        {t('nft.collections', { n: collectionLength ?? PRICE_FALLBACK_SYMBOL })}
      </VLText>
    </View>
  );
}

/** Who makes collections, and which. */
export function NFTIssuer() {
  const { issuer, collection } = useRoute<RouteProp<NftRoutes, 'NftIssuer'>>().params ?? {};
  const { goBack } = useNavigation();
  const load = usePersonalLoad(() => (issuer ? [getNFTCollectionNames({ issuer })] : []), selectAnybody);
  const names = useSelectCollectionNamesByIssuer(issuer);
  const isKnown = names.length > 0 || !(load.isLoading || load.hasFailed);
  // The page is dressed in the colours of one of them.
  const known = useKnownCollection(collection || names[0]);
  const title = issuer || known.example?.issuer || '';

  const position = useSharedValue(0);
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    position.set(contentOffset.y);
  });
  return (
    <SafeAreaScreen setInsets={{}}>
      <AnimatedProfileHeader
        bannerImage={getCollectionPicture(known, 'bannerImageUrl') ?? null}
        profileImage={getCollectionPicture(known, 'avatarImageUrl') ?? null}
        {...getLinks(known)}
        text={title}
        goBack={goBack}
        position={position}
      />
      <Animated.FlatList
        style={styles.list}
        data={names}
        keyExtractor={(name, index) => `${name}-${index}`}
        renderItem={({ item }) => <NFTCollectionItem collectionName={item} />}
        ItemSeparatorComponent={Gap}
        ListHeaderComponent={
          <IssuerHeaderItem issuerHeader={title} collectionLength={isKnown ? names.length : undefined} />
        }
        ListEmptyComponent={
          <EmptyList {...load} inset={0} skeleton={null}>
            {null}
          </EmptyList>
        }
        onScroll={onScroll}
        scrollEventThrottle={16}
        contentContainerStyle={styles.content}
      />
    </SafeAreaScreen>
  );
}

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  list: { flex: 1, marginTop: foldedHeight },
  content: { paddingHorizontal: edge.exchange, paddingBottom: 20 },
  head: { gap: space[4], marginTop: headRoom, marginBottom: space[24] },
  gap: { height: 10 },
});
