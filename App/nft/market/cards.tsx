import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { VideoIcon } from '../../images/VideoIcon.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { windowDimensions } from '../../ui/theme/screen.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

/** Between two cards, side by side and one above the other. */
const cardGap = 11;
const cardWidth = (windowDimensions.width - 2 * edge.exchange - cardGap) / 2;
const pictureHeight = 160;

interface Props {
  picture: string | undefined;
  isVideo?: boolean;
  /** Read out by a screen reader. */
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** A picture and what there is to say about it: two of these stand side by side. */
export function NftCard({ picture, isVideo = false, label, onPress, children }: Props) {
  const [styles] = useThemedStyles(createStyles);
  return (
    <Touchable role="link" aria-label={label} onPress={onPress} style={styles.card}>
      {picture ? (
        <Image aria-hidden source={{ uri: picture }} style={styles.picture} />
      ) : (
        <View style={styles.picture} />
      )}
      {isVideo && <VideoBadge />}
      <View style={styles.texts}>{children}</View>
    </Touchable>
  );
}

export const VideoBadge = () => (
  <View style={badge.disc}>
    <VideoIcon width={12} height={13} />
  </View>
);

/** A name, and the mark of one that the exchange has looked into. */
export function CollectionName({
  name,
  isVerified = false,
  lines,
}: {
  name: string;
  isVerified?: boolean;
  lines: number;
}) {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  return (
    <View style={styles.name}>
      <VLText textStyle="pBold" color={foreground} numberOfLines={lines} style={styles.shrinking}>
        {name}
      </VLText>
      {isVerified && <Icon name="VerifiedCollection" size={14} color={foreground} />}
    </View>
  );
}

/** Two cards a row. */
export const toPairs = <Item,>(items: readonly Item[]): Item[][] =>
  items.flatMap((_, index) => (index % 2 ? [] : [items.slice(index, index + 2)]));

export const CardRow = ({ children }: { children: ReactNode }) => <View style={row.cards}>{children}</View>;

const badge = StyleSheet.create({
  disc: {
    position: 'absolute',
    top: space[8],
    right: space[8],
    width: 28,
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: 'rgba(20, 18, 30, 0.72)',
  },
});

const row = StyleSheet.create({
  cards: { flexDirection: 'row', gap: cardGap, marginBottom: cardGap, paddingHorizontal: edge.exchange },
});

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    card: { width: cardWidth, overflow: 'hidden', borderRadius: radius.chip, backgroundColor: colors.rules },
    picture: { width: '100%', height: pictureHeight, backgroundColor: colors.ui1 },
    texts: { flex: 1, gap: 2, padding: space[12] },
    name: { flexDirection: 'row', alignItems: 'center', gap: space[4] },
    shrinking: { flexShrink: 1 },
  });
