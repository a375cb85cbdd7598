/*
 * Draws a label at the left and its value at the right, with an optional info button after the
 * label and a small text under the value. Inset, height and rule come from createRowStyles, so the
 * row matches a GenericRow. One valueStyle serves a string and an element alike.
 */
import { cloneElement, type ReactElement } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import { textStyles } from '../text/textStyles.ts';
import { VLText } from '../text/VLText.tsx';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { createRowStyles } from './GenericRow.tsx';

interface Props {
  label: string;
  /** An element gets the row's own style for figures. */
  value: string | ReactElement<{ style?: StyleProp<TextStyle> }>;
  /**
   * An empty string draws nothing: the double negation turns it into false, so that no bare string
   * lands in a View.
   */
  subtext?: string;
  /**
   * Its presence draws the info button, which is announced by the label because the icon has no
   * text.
   */
  onInfoPress?: () => void;
  border?: boolean;
}

export function OrderConfirmationRow({ label, value, subtext, onInfoPress, border }: Props) {
  const [row, { foreground, text2 }] = useThemedStyles(createRowStyles);
  // Within its width, a browser breaks a word that is too long for a line.
  const valueStyle = [textStyles.pBold, { maxWidth: '100%', color: foreground, textAlign: 'right' } as const];
  // A long string is cut in the middle, so that its beginning and end stay readable. cloneElement
  // replaces the style of an element instead of merging it, so a value can't keep a colour of its
  // own set that way.
  return (
    <View style={row.inset}>
      <View style={[row.row, border && row.ruleBelow]}>
        <View style={styles.line}>
          <View style={styles.label}>
            <VLText textStyle="p" color={text2} style={styles.shrinking}>
              {label}
            </VLText>
            {onInfoPress && (
              <Touchable aria-label={label} onPress={onInfoPress}>
                <Icon name="info" size={10} color={text2} />
              </Touchable>
            )}
          </View>
          <View style={styles.value}>
            {typeof value === 'string' ? (
              <VLText numberOfLines={1} ellipsizeMode="middle" style={valueStyle}>
                {value}
              </VLText>
            ) : (
              cloneElement(value, { style: valueStyle })
            )}
            {!!subtext && (
              <VLText textStyle="small" color={text2} textAlign="right" numberOfLines={1}>
                {subtext}
              </VLText>
            )}
          </View>
        </View>
      </View>
    </View>
  );
}

/**
 * The label wraps within at most 55% of the line, and the value takes what is left.
 */
const styles = StyleSheet.create({
  // The label stands on the first line of its value.
  line: { flex: 1, flexDirection: 'row', alignItems: 'baseline', gap: 12 },
  label: { maxWidth: '55%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinking: { flexShrink: 1 },
  value: { flex: 1, alignItems: 'flex-end', gap: 2 },
});
