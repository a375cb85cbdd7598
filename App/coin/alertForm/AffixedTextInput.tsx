import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextInputInstance, type ViewStyle } from 'react-native';
import {
  fitsText,
  ThemedTextInput,
  type ThemedTextInputProps,
} from '../../track/transactionInputs/ThemedTextInput.tsx';
import { inputText } from '../../ui/inputs/inputText.ts';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { heights } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props extends Omit<ThemedTextInputProps, 'textInputRef'> {
  ref?: Ref<{ focus: () => void }>;
  prependedComponent?: ReactNode;
  appendedComponent?: ReactNode;
  underlineColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** An underlined field, between a sign and a unit. An amount goes through `normalizeOSKeyboardDecimalInput`. */
export function AffixedTextInput({
  ref,
  prependedComponent,
  appendedComponent,
  underlineColor,
  containerStyle,
  style,
  ...rest
}: Props) {
  const { foreground, text2 } = useThemeColors();
  const input = useRef<TextInputInstance>(null);
  const focus = () => input.current?.focus();
  useImperativeHandle(ref, () => ({ focus }));
  return (
    <Pressable
      // The field is what a screen reader has to find.
      accessible={false}
      tabIndex={-1}
      onPress={focus}
      style={[styles.row, { borderBottomColor: underlineColor ?? text2 }, containerStyle]}
    >
      {prependedComponent}
      <ThemedTextInput
        allowFontScaling={false}
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        returnKeyType="done"
        underlineColorAndroid="transparent"
        {...rest}
        textInputRef={input}
        style={[styles.input, { color: foreground }, style]}
      />
      {appendedComponent}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: {
    minHeight: heights.touch,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: VLHairlineWidth,
  },
  input: { ...inputText('H5'), ...fitsText, flexShrink: 1, minWidth: 12, padding: 0, textAlign: 'right' },
});
