import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { selectExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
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
  collectionLength: number;
}) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  return (
    <View style={styles.head}>
      <VLText role="heading" textStyle="H3" color={foreground}>
        {issuerHeader}
      </VLText>
      <VLText textStyle="p" color={text2}>
        {t('nft.collections', { n: collectionLength })}
      </VLText>
    </View>
  );
}

/** Who makes collections, and which. */
export function NFTIssuer() {
  const { issuer, collection } = useRoute<RouteProp<NftRoutes, 'NftIssuer'>>().params ?? {};
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectExchangeSession);
  // biome-ignore lint/correctness/useExhaustiveDependencies: with another user all begins anew.
  useEffect(() => {
    if (issuer) void dispatch(getNFTCollectionNames({ issuer }));
  }, [dispatch, issuer, session]);
  const names = useSelectCollectionNamesByIssuer(issuer);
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
        ListHeaderComponent={<IssuerHeaderItem issuerHeader={title} collectionLength={names.length} />}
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
