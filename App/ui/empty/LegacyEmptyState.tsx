import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import { type ThemeProps, withThemeColors } from '../theme/withThemeColors.tsx';

interface Props extends ThemeProps {
  /** A part of it may have a colour and a press of its own. */
  title?: ReactNode;
  text?: string;
  textOnPress?: () => void;
  titleColor?: string;
  textColor?: string;
  /** Keeps to the top, clear of the keyboard. */
  hasKeyboard?: boolean;
  paddingBottom?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

function Block({
  colors,
  title,
  text,
  textOnPress,
  titleColor = colors.foreground,
  textColor = colors.text3,
  hasKeyboard = false,
  paddingBottom = 0,
  style,
  children,
}: Props) {
  return (
    <View style={[styles.outer, hasKeyboard && styles.high, { paddingBottom }]}>
      <View style={[styles.inner, style]}>
        <VLText role="heading" textStyle="H6" color={titleColor} textAlign="center">
          {title}
        </VLText>
        {text ? (
          <VLText
            role={textOnPress ? 'button' : undefined}
            textStyle="pBold"
            color={textColor}
            textAlign="center"
            numberOfLines={5}
            onPress={textOnPress}
          >
            {text}
          </VLText>
        ) : null}
        {children}
      </View>
    </View>
  );
}

/** A centred title and text in the middle of an empty screen. */
export const LegacyEmptyState = withThemeColors(Block);

const styles = StyleSheet.create({
  outer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  high: { justifyContent: 'flex-start', paddingTop: 48 },
  inner: { alignItems: 'center', gap: 8, paddingHorizontal: 32 },
});
