import { Image, StyleSheet, View } from 'react-native';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useDisabledIssuer } from '../rules/filters.ts';
import { CollectionName, NftCard } from './cards.tsx';
import { getCollectionPicture, type KnownCollection, useCollection } from './useCollection.ts';

interface Props {
  collectionName: string;
}

const openCollection = (collection: string, { example }: KnownCollection) =>
  mainNav.navigate('NftStack', { screen: 'NftCollection', params: { collection, issuer: example?.issuer ?? '' } });

/** In the grid of all collections. */
export function NFTCollectionListItem({ collectionName }: Props) {
  const { text2 } = useThemeColors();
  const { t } = useLocale();
  const known = useCollection(collectionName);
  const { record, example } = known;
  if (useDisabledIssuer(example?.issuer)) return null;
  return (
    <NftCard
      picture={getCollectionPicture(known, 'cardImageUrl')}
      label={collectionName}
      onPress={() => openCollection(collectionName, known)}
    >
      <CollectionName name={collectionName} isVerified={record?.isVerified} lines={2} />
      <VLText textStyle="small" color={text2}>
        {record?.total ? t('nft.nNFTs', { n: record.total }) : ' '}
      </VLText>
    </NftCard>
  );
}

function WideCard({
  name,
  known,
  line,
  lineColor,
  onPress,
}: {
  name: string;
  known: KnownCollection;
  line?: string;
  lineColor?: string;
  onPress: () => void;
}) {
  const [styles, { text2 }] = useThemedStyles(createStyles);
  const picture = getCollectionPicture(known, 'cardImageUrl');
  return (
    <Touchable role="link" aria-label={name} onPress={onPress} style={styles.card}>
      {picture ? (
        <Image aria-hidden source={{ uri: picture }} style={styles.picture} />
      ) : (
        <View style={styles.picture} />
      )}
      <View style={styles.texts}>
        <CollectionName name={name} isVerified={known.record?.isVerified} lines={1} />
        {line && (
          <VLText textStyle="small" color={lineColor ?? text2}>
            {line}
          </VLText>
        )}
      </View>
    </Touchable>
  );
}

/** On the page of its creator. */
export function NFTCollectionItem({ collectionName }: Props) {
  const { t } = useLocale();
  const known = useCollection(collectionName);
  const total = known.record?.total;
  return (
    <WideCard
      name={collectionName}
      known={known}
      line={total ? t('nft.nNFTsOnSale', { n: total }) : undefined}
      onPress={() => openCollection(collectionName, known)}
    />
  );
}

/** On the Invest tab. A collection of which there are pieces left to mint leads there. */
export function NFTInvestTabCollectionItem({ collectionName }: Props) {
  const { color8 } = useThemeColors();
  const { t } = useLocale();
  const known = useCollection(collectionName);
  const { record, example } = known;
  const pack = record?.nftPack;
  const remaining = record?.nftPackRemaining ?? 0;
  const isMinting = !!pack && remaining > 0;
  const initial = pack?.initialSize ?? 0;
  if (useDisabledIssuer(example?.issuer)) return null;
  const total = record?.total ? t('nft.nNFTsOnSale', { n: record.total }) : undefined;
  return (
    <WideCard
      name={collectionName}
      known={known}
      line={isMinting ? t('nft.mintingNowRatioMinted', { minted: initial - remaining, initial }) : total}
      lineColor={isMinting ? color8 : undefined}
      onPress={() =>
        isMinting
          ? mainNav.navigate('NFTPackStack', { collection: collectionName, nftPackId: pack.id })
          : openCollection(collectionName, known)
      }
    />
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    card: { overflow: 'hidden', borderRadius: radius.chip, backgroundColor: colors.rules },
    picture: { height: 190, backgroundColor: colors.ui1 },
    texts: { gap: 2, padding: space[16], paddingTop: space[12] },
  });
