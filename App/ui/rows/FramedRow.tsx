/*
 * Sets a picture in a ring beside a title and a subtitle, each cut off after one line, with styles
 * and text colours taken from one useThemedStyles call so that both follow the same theme.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

interface Props {
  /** 24 points wide. */
  picture: ReactNode;
  title?: string;
  subtitle?: ReactNode;
}

/** A picture in a circle, and what it stands for. */
export function FramedRow({ picture, title, subtitle }: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  return (
    <View style={styles.row}>
      <View style={styles.frame}>{picture}</View>
      <View style={styles.texts}>
        <VLText textStyle="pBold" color={foreground} numberOfLines={1}>
          {title}
        </VLText>
        <VLText textStyle="small" color={text2} numberOfLines={1}>
          {subtitle}
        </VLText>
      </View>
    </View>
  );
}

/**
 * A radius of 20 is half of the 40-point side, which makes the frame round, so the two must change
 * together. The border takes 1 point on each side and leaves 38 inside, enough for a picture of
 * 24.
 */
const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    row: { height: small ? 66 : 72, flexDirection: 'row', alignItems: 'center', gap: space[12] },
    frame: {
      width: 40,
      height: 40,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: colors.text2,
      borderRadius: 20,
    },
    texts: { flex: 1, gap: space[2] },
  });
