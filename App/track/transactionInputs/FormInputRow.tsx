import { type ReactNode, useRef } from 'react';
import { Platform, Pressable, StyleSheet, type TextInputInstance, View } from 'react-native';
import { inputText } from '../../ui/inputs/inputText.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { type ThemeProps, withThemeColors } from '../../ui/theme/withThemeColors.tsx';
import { fitsText, ThemedTextInput, type ThemedTextInputProps } from './ThemedTextInput.tsx';

interface Props extends ThemeProps, Omit<ThemedTextInputProps, 'style' | 'textInputRef' | 'onChangeText'> {
  title?: string;
  onChangeText: (text: string) => void;
  /** Shown before the field, such as a currency sign. */
  prependToTextInput?: string;
  appendToTextInput?: string;
  /** Pushes the field and the texts around it to the right edge. */
  shouldRightAlign?: boolean;
  rightComponent?: ReactNode;
  /** A line on the left of `rightComponent`. */
  showDivider?: boolean;
  textColorOverride?: string;
  disabled?: boolean;
}

function Row({
  colors,
  theme: _,
  title = '',
  value = '',
  onChangeText,
  keyboardType = 'numeric',
  prependToTextInput = '',
  appendToTextInput,
  shouldRightAlign = false,
  rightComponent,
  showDivider = true,
  textColorOverride,
  placeholderTextColor = colors.text3,
  disabled,
  ...rest
}: Props) {
  const input = useRef<TextInputInstance>(null);
  const color = textColorOverride ?? colors.foreground;
  // An empty amount is grey as a whole, not only its "0".
  const affixColor = value ? color : colors.text3;

  return (
    <View style={styles.row}>
      {/* The field is what a screen reader has to find. */}
      <Pressable
        accessible={false}
        tabIndex={-1}
        hitSlop={10}
        onPress={() => input.current?.focus()}
        style={styles.field}
      >
        {title !== '' && (
          <VLText textStyle="xsBold" color={colors.text3} numberOfLines={1}>
            {title}
          </VLText>
        )}
        <View style={[styles.line, shouldRightAlign && styles.right]}>
          {prependToTextInput !== '' && (
            <VLText textStyle="pBold" color={affixColor} style={[styles.text, disabled && styles.dimmed]}>
              {prependToTextInput}
            </VLText>
          )}
          <ThemedTextInput
            autoCapitalize="sentences"
            returnKeyType="done"
            maxLength={512}
            {...(title && { 'aria-label': title })}
            {...rest}
            value={value}
            keyboardType={keyboardType}
            allowFontScaling={false}
            onChangeText={onChangeText}
            placeholderTextColor={placeholderTextColor}
            textInputRef={input}
            underlineColorAndroid="transparent"
            style={[styles.input, { color }, shouldRightAlign ? styles.fitted : styles.filling]}
          />
          {appendToTextInput ? (
            <VLText textStyle="pBold" color={affixColor} style={[styles.text, styles.append]}>
              {appendToTextInput}
            </VLText>
          ) : null}
        </View>
      </Pressable>
      {rightComponent && (
        <View
          style={[styles.rightBox, showDivider && { borderLeftWidth: VLHairlineWidth, borderLeftColor: colors.rules }]}
        >
          {rightComponent}
        </View>
      )}
    </View>
  );
}

/**
 * A text field with room for a title above it, a text on either side, and a control on the right. It hands on what was
 * typed: for an amount, pass that through `normalizeOSKeyboardDecimalInput`.
 */
export const FormInputRow = withThemeColors(Row);

const isAndroid = Platform.OS === 'android';

const styles = StyleSheet.create({
  row: { width: '100%', minHeight: 61, flexDirection: 'row', alignItems: 'center', paddingVertical: 10 },
  field: { flex: 1, justifyContent: 'center', gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center' },
  right: { justifyContent: 'flex-end' },
  text: isAndroid ? { lineHeight: 20 } : {},
  dimmed: { opacity: 0.3 },
  append: { marginLeft: 4 },
  input: {
    ...inputText('pBold'),
    ...(isAndroid && { height: 20, lineHeight: 20 }),
    padding: 0,
  },
  filling: { flex: 1, minWidth: 0 },
  // The caret hangs outside, so that the digits stay where they are when the field gains the focus.
  fitted: { ...fitsText, flexShrink: 1, minWidth: 8, textAlign: 'right', paddingRight: 2, marginRight: -2 },
  rightBox: { minWidth: 100, alignSelf: 'stretch', alignItems: 'flex-end', justifyContent: 'center', paddingLeft: 10 },
});
