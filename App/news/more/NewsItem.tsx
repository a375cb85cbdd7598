import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { formatAge } from '../../ui/locale/age.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { motion } from '../../ui/theme/motion.ts';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge, radius, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import type { Article } from '../feeds/types.ts';
import { useNavigateToNewsView } from './useNavigateToNewsView.ts';

export const LARGE_PICTURE_HEIGHT = 158;
export const SMALL_PICTURE_SIDE = 75;

/** Others' pictures come over a safe connection or not at all. Our own server may be one on the developer's machine. */
const isSafe = (address: string) => /^https/i.test(address) || address.startsWith(`${environment.vfsMediaUrl}/`);

interface Props {
  item: Article;
  /** The picture stands above the text, across the row. */
  largeImage: boolean;
}

export function NewsItem({ item, largeImage }: Props) {
  const [styles, { foreground, text2, text3 }] = useThemedStyles(createStyles);
  const locale = useLocale();
  const openArticle = useNavigateToNewsView();
  const { title, imageUrl, dateCreated, newsSource } = item;
  const picture = imageUrl && isSafe(imageUrl) ? imageUrl : newsSource?.image?.cdnUrl;
  return (
    <Touchable role="link" onPress={() => openArticle(item)} style={largeImage ? styles.largeRow : styles.smallRow}>
      <View style={styles.text}>
        <VLText textStyle="pBold" color={foreground} numberOfLines={3}>
          {title}
        </VLText>
        <VLText textStyle="small" color={text2} numberOfLines={1}>
          {newsSource?.name}
          <VLText color={text3}> • </VLText>
          {formatAge(dateCreated, locale)}
        </VLText>
      </View>
      <Image
        accessible={false}
        alt=""
        contentFit="cover"
        recyclingKey={item.id}
        source={picture}
        transition={motion.fast}
        style={largeImage ? styles.largePicture : styles.smallPicture}
      />
    </Touchable>
  );
}

const createStyles = (colors: ThemeColors) => {
  const row = { gap: space[12], paddingHorizontal: edge.text, paddingVertical: space[16] };
  const picture = { borderWidth: VLHairlineWidth, borderColor: colors.rules, backgroundColor: colors.rules };
  return StyleSheet.create({
    largeRow: { ...row, flexDirection: 'column-reverse' },
    smallRow: { ...row, flexDirection: 'row', alignItems: 'flex-start' },
    text: { flexGrow: 1, flexShrink: 1, gap: space[4] },
    largePicture: { ...picture, height: LARGE_PICTURE_HEIGHT, borderRadius: radius.card },
    smallPicture: { ...picture, width: SMALL_PICTURE_SIDE, height: SMALL_PICTURE_SIDE, borderRadius: radius.chip },
  });
};
