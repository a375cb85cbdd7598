import { Platform, StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { inputText } from '../../ui/inputs/inputText.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { type ScrollViewRef, useReveal } from './useReveal.ts';

export interface ComposerInputProps extends Omit<TextInputProps, 'ref' | 'maxLength' | 'onChangeText'> {
  maxLength: number;
  onChangeText: (text: string) => void;
  keyboardAwareScrollViewRef: ScrollViewRef;
}

/** Never holds more than `maxLength` characters. With several lines, it is as high as its text. */
export function ComposerInput({
  maxLength,
  onChangeText,
  keyboardAwareScrollViewRef,
  onFocus,
  style,
  ...rest
}: ComposerInputProps) {
  const { foreground, keyboardAppearance } = useThemeColors();
  const { input, reveal, revealSoon } = useReveal(keyboardAwareScrollViewRef);
  return (
    <TextInput
      ref={input}
      aria-label={rest.placeholder}
      allowFontScaling={false}
      keyboardAppearance={keyboardAppearance}
      selectionColor={foreground}
      underlineColorAndroid="transparent"
      maxLength={maxLength}
      scrollEnabled={!rest.multiline}
      onChangeText={(text) => text.length <= maxLength && onChangeText(text)}
      onContentSizeChange={rest.multiline ? reveal : undefined}
      {...rest}
      onFocus={(event) => {
        onFocus?.(event);
        revealSoon();
      }}
      style={[styles.input, rest.multiline && styles.multiline, { color: foreground }, style]}
    />
  );
}

// Phones grow such a field by themselves.
const growing = Platform.OS === 'web' ? ({ fieldSizing: 'content' } as unknown as TextStyle) : {};

const styles = StyleSheet.create({
  input: { ...inputText('p'), padding: 0 },
  multiline: { ...growing, textAlignVertical: 'top' },
});
