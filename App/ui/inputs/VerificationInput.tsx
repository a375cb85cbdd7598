import type { RefObject } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputInstance, type TextInputProps, View } from 'react-native';
import { toLatinDigits } from '../locale/parse.ts';
import { fontFamily } from '../text/textStyles.ts';
import { VLText } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { inputText } from './inputText.ts';
import { useAutoFocus } from './useAutoFocus.ts';

interface Props extends Omit<TextInputProps, 'ref'> {
  ref?: RefObject<TextInputInstance | null>;
  error?: boolean;
  length: number;
  value: string;
  onChangeText: (code: string) => void;
}

/** A one-time code in large figures, with a line for each that is missing. */
export function VerificationInput({ ref, autoFocus, error = false, length, value, onChangeText, ...rest }: Props) {
  const colors = useThemeColors();
  const input = useAutoFocus(autoFocus, ref);
  return (
    <View style={styles.all}>
      <VLText aria-hidden color={error ? colors.down : colors.foreground} numberOfLines={1} style={styles.code}>
        {value}
        <VLText color={error ? colors.down : colors.ui2}>{'_'.repeat(Math.max(0, length - value.length))}</VLText>
      </VLText>
      <TextInput
        ref={input}
        autoFocus={autoFocus && Platform.OS === 'ios'}
        autoCorrect={false}
        autoComplete="one-time-code"
        caretHidden={value.length > 0}
        keyboardAppearance={colors.keyboardAppearance}
        keyboardType="number-pad"
        returnKeyType="done"
        textContentType="oneTimeCode"
        value={value}
        // Codes are copied as "123 456": a limit of the field's own would cut that to "123 45".
        onChangeText={(typed) => onChangeText(toLatinDigits(typed).replace(/[\s-]/g, '').slice(0, length))}
        {...rest}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  all: { alignItems: 'center', justifyContent: 'center' },
  // Letter spacing follows the last figure, too.
  code: { fontFamily: fontFamily.medium, fontSize: 48, letterSpacing: 10, paddingLeft: 10 },
  // Phones pass over what is wholly transparent: neither a reader nor a finger would find the field.
  input: {
    ...inputText('small'),
    position: 'absolute',
    top: 0,
    bottom: 0,
    width: 190,
    alignSelf: 'center',
    color: 'transparent',
    // A tap puts the caret where it meets this text. It is too small to be met: typing goes on behind the last figure.
    fontSize: 1,
    opacity: 0.02,
  },
});
