/*
 * Draws a pressable sheet row with up to two icons, a title of one line and an optional smaller
 * text of up to two. `Row` takes its colours as a prop instead of calling a hook; the exported
 * component is `Row` wrapped in `withThemeColors`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import type { GlyphName } from '../icons/glyphs.ts';
import { Icon } from '../icons/Icon.tsx';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { VLHairlineWidth } from '../theme/screen.ts';
import { withThemeColors } from '../theme/withThemeColors.tsx';

/**
 * `theme` is part of the props, but `Row` does not read it.
 */
interface Props {
  colors: ThemeColors;
  theme: string;
  title: string;
  onPress: () => void;
  icon?: GlyphName;
  /** Stands before the icon. */
  customIcon?: ReactNode;
  /**
   * Like `subTextCustomColor`, this falls back to a theme colour when left undefined. Those
   * defaults read `colors`, so `colors` must stay ahead of them in the parameter list of `Row`.
   */
  iconColor?: string;
  iconSize?: number;
  showBottomBorder?: boolean;
  subText?: string;
  subTextCustomColor?: string;
}

function Row({
  colors,
  title,
  onPress,
  icon,
  customIcon,
  iconColor = colors.foreground,
  iconSize = 32,
  showBottomBorder = true,
  subText,
  subTextCustomColor = colors.text2,
}: Props) {
  return (
    <Touchable
      onPress={onPress}
      style={[styles.row, showBottomBorder && { borderBottomWidth: VLHairlineWidth, borderBottomColor: colors.rules }]}
    >
      {customIcon}
      {icon && <Icon name={icon} size={iconSize} color={iconColor} style={styles.icon} />}
      <View style={styles.texts}>
        <VLText textStyle="pBold" color={colors.foreground} numberOfLines={1}>
          {title}
        </VLText>
        {subText && (
          <VLText textStyle="small" color={subTextCustomColor} numberOfLines={2} style={styles.subText}>
            {subText}
          </VLText>
        )}
      </View>
    </Touchable>
  );
}

/** A row of the older sheets. */
export const SheetIconRow = withThemeColors(Row);

/**
 * The height is fixed, so a row with `subText` is as tall as one without, and `texts` centres what
 * there is.
 */
const styles = StyleSheet.create({
  row: { alignSelf: 'stretch', height: 80, flexDirection: 'row', alignItems: 'center' },
  icon: { marginRight: 12 },
  texts: { flex: 1, justifyContent: 'center' },
  subText: { marginTop: 7 },
});
