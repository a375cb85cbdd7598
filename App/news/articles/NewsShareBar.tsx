import { StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import type { PictureName } from '../../ui/images/pictures.ts';
import { ThemedImage } from '../../ui/images/ThemedImage.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { IPHONE_X_CLASS, VLHairlineWidth } from '../../ui/theme/screen.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { shareArticle } from './shareArticle.ts';

interface Props {
  newsItem: { id?: string; title?: string; url: string };
  newsSourceName?: string;
}

export function NewsShareBar({ newsItem, newsSourceName = '' }: Props) {
  const [styles] = useThemedStyles(createStyles);
  const { t, tLegacy } = useLocale();
  const share = (shareType: keyof typeof shareArticle) => {
    AnalyticsLegacy.logEvent('News Article Share Tapped', {
      'News ID': newsItem.id,
      'Share Type': shareType,
      'News Title': newsItem.title,
      'News Source': newsSourceName,
    });
    setTimeout(() => void shareArticle[shareType](newsItem, t), 300);
  };
  const button = (name: PictureName, label: string, shareType: keyof typeof shareArticle) => (
    <Touchable aria-label={label} onPress={() => share(shareType)}>
      <ThemedImage name={name} />
    </Touchable>
  );
  return (
    <View style={styles.bar}>
      {button('Twitter', 'Twitter', 'Twitter')}
      {button('Facebook', 'Facebook', 'Facebook')}
      {button('CopyLink', tLegacy('settings_copy_to_clipboard'), 'copy')}
      {button('OverflowCircle', tLegacy('share'), 'more')}
    </View>
  );
}

const createStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    bar: {
      flexDirection: 'row',
      justifyContent: 'space-evenly',
      paddingTop: space[12],
      paddingBottom: IPHONE_X_CLASS ? 34 : space[12],
      borderTopWidth: VLHairlineWidth,
      borderTopColor: colors.rules,
      backgroundColor: colors.background,
    },
  });
