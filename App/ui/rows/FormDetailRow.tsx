/*
 * Draws a pressable form field: a title over the chosen value, or over the placeholder while
 * nothing is chosen. The kind of selectedText picks the drawing: a string gets the row's text
 * style and badge, an element stands alone. withThemeColors supplies the colors that Row expects,
 * so callers use the wrapped component and not Row itself.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import type { TextStyleName } from '../text/textStyles.ts';
import { VLText } from '../text/VLText.tsx';
import { type ThemeProps, withThemeColors } from '../theme/withThemeColors.tsx';
import { SmallBadge } from './SmallBadge.tsx';

interface Props extends ThemeProps {
  title?: string;
  /** An element is drawn as it is. */
  selectedText?: ReactNode;
  placeholder?: string;
  subText?: string;
  /**
   * Drawn only beside a selectedText that is a non-empty string, not with the placeholder or an
   * element.
   */
  badgeText?: string;
  customTextColor?: string;
  customTextStyle?: TextStyleName;
  disabled?: boolean;
  onPress?: () => void;
  /**
   * Counts only while rightComponent is null or undefined; a rightComponent of false hides the
   * arrow, too.
   */
  rightArrow?: boolean;
  /** Stands in place of the arrow. */
  rightComponent?: ReactNode;
  actionSheet?: ReactNode;
}

function Row({
  colors,
  title = '',
  selectedText = '',
  placeholder,
  subText,
  badgeText,
  customTextColor,
  customTextStyle = 'pBold',
  disabled = false,
  onPress,
  rightArrow = false,
  rightComponent,
  actionSheet,
}: Props) {
  // A custom colour wins over the disabled one: with customTextColor "red" and disabled true, the
  // value stays red. It reaches only a string value, as title, placeholder and subText take text3.
  const color = customTextColor ?? (disabled ? colors.text3 : colors.foreground);
  return (
    <Touchable disabled={disabled} onPress={onPress}>
      <View style={styles.row}>
        <View style={styles.texts}>
          {title !== '' && (
            <VLText textStyle="xsBold" color={colors.text3} numberOfLines={1}>
              {title}
            </VLText>
          )}
          {selectedText === '' || selectedText == null ? (
            <VLText textStyle="p" color={colors.text3} numberOfLines={1}>
              {placeholder}
            </VLText>
          ) : typeof selectedText === 'string' ? (
            <View style={styles.selection}>
              <VLText textStyle={customTextStyle} color={color} numberOfLines={1} style={styles.shrinking}>
                {selectedText}
              </VLText>
              {badgeText && <SmallBadge text={badgeText} />}
            </View>
          ) : (
            selectedText
          )}
        </View>
        {rightComponent ?? (rightArrow && <Icon name="arrowright--nopadding" size={13} color={colors.text3} />)}
      </View>
      {subText ? (
        <VLText textStyle="small" color={colors.text3}>
          {subText}
        </VLText>
      ) : null}
      {actionSheet}
    </Touchable>
  );
}

/** Two lines of the tracker's forms: what is asked, and what was chosen. */
export const FormDetailRow = withThemeColors(Row);

/**
 * The height holds for the title and value alone; subText and actionSheet lie below the row and
 * add to it. shrinking lets a long value be cut off before it pushes the badge out.
 */
const styles = StyleSheet.create({
  row: { height: 61, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  texts: { flex: 1, gap: 2 },
  selection: { flexDirection: 'row', alignItems: 'center' },
  shrinking: { flexShrink: 1 },
});
