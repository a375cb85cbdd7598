/*
 * Wraps a TextInput in the box that useWellVariantStyles draws and keeps the one thing the box
 * must learn from the field: whether it has the focus. Focus on opening goes through useAutoFocus,
 * which also decides which ref the field gets. Typed text passes through here on its way to the
 * caller, so that digit fields hand on Latin digits.
 */
import { type ReactNode, type RefObject, useState } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputInstance, type TextInputProps, View } from 'react-native';
import { toLatinDigits } from '../locale/parse.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { InputSkeleton } from './InputSkeleton.tsx';
import { inputText } from './inputText.ts';
import { useAutoFocus } from './useAutoFocus.ts';
import { useWellVariantStyles, type WellLook } from './useWellVariantStyles.ts';

export interface WellInputProps extends Omit<TextInputProps, 'ref' | 'multiline'>, WellLook {
  ref?: RefObject<TextInputInstance | null>;
  /**
   * While true, a skeleton stands in for the TextInput and the ref holds null; rightComponent
   * stays.
   */
  loading?: boolean;
  /** At the right end of the well. */
  rightComponent?: ReactNode;
}

export function WellInput({
  ref,
  autoFocus,
  disabled = false,
  highlightBorder,
  loading = false,
  multiline,
  rightComponent,
  useMargin,
  variant,
  style,
  onFocus,
  onBlur,
  onChangeText,
  ...rest
}: WellInputProps) {
  const colors = useThemeColors();
  // Gives back the caller's ref if there is one, else a ref of its own, so the field can be
  // focused either way.
  const input = useAutoFocus(autoFocus, ref);
  const [isFocused, setIsFocused] = useState(false);
  // Such fields hand on "123" when "١٢٣" is typed; a field for names keeps what was typed.
  const isForDigits = rest.keyboardType === 'number-pad' || rest.autoComplete === 'one-time-code';
  return (
    <View style={useWellVariantStyles({ disabled, highlightBorder, isFocused, multiline, useMargin, variant })}>
      {loading ? (
        <View style={styles.skeleton}>
          <InputSkeleton />
        </View>
      ) : (
        <TextInput
          ref={input}
          autoFocus={autoFocus && Platform.OS === 'ios'}
          autoCorrect={false}
          editable={!disabled}
          multiline={multiline}
          keyboardAppearance={colors.keyboardAppearance}
          placeholderTextColor={colors.text2}
          selectionColor={colors.foreground}
          aria-label={rest.placeholder}
          // A field that only shows its text leaves the touches to what stands around it.
          pointerEvents={rest.editable === false ? 'none' : 'auto'}
          allowFontScaling={false}
          {...rest}
          onChangeText={(text) => onChangeText?.(isForDigits ? toLatinDigits(text) : text)}
          onFocus={(event) => {
            // The caller's onFocus was taken out of rest and is called from here: passed straight
            // on, it would replace this handler and the border would not follow the focus.
            setIsFocused(true);
            onFocus?.(event);
          }}
          onBlur={(event) => {
            setIsFocused(false);
            onBlur?.(event);
          }}
          style={[styles.input, { color: colors.foreground }, multiline && styles.multiline, style]}
        />
      )}
      {rightComponent}
    </View>
  );
}

const styles = StyleSheet.create({
  input: { ...inputText('p'), flex: 1, minWidth: 0, alignSelf: 'stretch', marginHorizontal: 24, padding: 0 },
  multiline: { textAlignVertical: 'top' },
  skeleton: { marginLeft: 16 },
});
