import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, type TextInputInstance, type ViewStyle } from 'react-native';
import {
  fitsText,
  ThemedTextInput,
  type ThemedTextInputProps,
} from '../../track/transactionInputs/ThemedTextInput.tsx';
import { inputText } from '../../ui/inputs/inputText.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props extends Omit<ThemedTextInputProps, 'textInputRef'> {
  ref?: Ref<{ focus: () => void }>;
  prependedComponent?: ReactNode;
  appendedComponent?: ReactNode;
  underlineColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/** An underlined field for a number, between a sign and a unit. */
export function AffixedTextInput({
  ref,
  prependedComponent,
  appendedComponent,
  underlineColor,
  containerStyle,
  style,
  onChangeText,
  ...rest
}: Props) {
  const { decimalSeparator } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const input = useRef<TextInputInstance>(null);
  const focus = () => input.current?.focus();
  useImperativeHandle(ref, () => ({ focus }));
  return (
    <Pressable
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
        // Number pads of some phones only have a point.
        onChangeText={(text) => onChangeText?.(decimalSeparator === ',' ? text.replaceAll('.', ',') : text)}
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
    gap: space[2],
    borderBottomWidth: VLHairlineWidth,
  },
  input: { ...inputText('H5'), ...fitsText, flexShrink: 1, minWidth: 12, padding: 0, textAlign: 'right' },
});
