/*
 * Shows a dialling code and a national number side by side in one framed well. The code is either
 * plain text or a second field, and the caller holds its value. What is typed in the number field
 * has its digits made Latin, then goes through `readPhoneNumber` together with the dialling code
 * and a length limit, and only the result reaches the caller.
 */
import { type RefObject, useState } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputInstance, type TextInputProps, View } from 'react-native';
import { useLocale } from '../locale/context.ts';
import { toLatinDigits } from '../locale/parse.ts';
import { VLText } from '../text/VLText.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { inputText } from './inputText.ts';
import { getDialingCode, readPhoneNumber } from './phoneNumber.ts';
import { useAutoFocus } from './useAutoFocus.ts';
import { useWellVariantStyles, WellVariants } from './useWellVariantStyles.ts';

interface Props extends Omit<TextInputProps, 'ref'> {
  ref?: RefObject<TextInputInstance | null>;
  /** Three letters. */
  countryCode: string;
  /** The user may change the dialling code. */
  enableCountryTelCode?: boolean;
  /**
   * Used as it is when the code can be edited; otherwise it takes precedence over the country's
   * own code.
   */
  countryTelCodeValue?: string;
  /**
   * Gets the code with Latin digits, but otherwise as typed.
   */
  onCountryTelCodeChange?: (code: string) => void;
  highlightBorder?: boolean;
}

/**
 * `onChangeText` is kept out of `rest` so that the caller gets the cleaned number, not the raw
 * text. The limit is 10 for "USA" and 15 for any other country.
 */
export function PhoneNumberInput({
  ref,
  autoFocus,
  countryCode,
  enableCountryTelCode = false,
  countryTelCodeValue,
  onCountryTelCodeChange,
  highlightBorder = false,
  onChangeText,
  ...rest
}: Props) {
  const [styles, colors] = useThemedStyles(createStyles);
  const { t } = useLocale();
  // An editable code must not fall back: a user who clears it would otherwise have the number read
  // against a code that is not on the screen. With fixed text, a missing or empty value gives way
  // to the code of `countryCode`.
  const dialingCode = enableCountryTelCode ? countryTelCodeValue : countryTelCodeValue || getDialingCode(countryCode);
  const input = useAutoFocus(autoFocus, ref);
  const [isFocused, setIsFocused] = useState(false);
  // Both fields share these handlers and one flag, because the border surrounds the two together.
  // Moving from code to number blurs one and focuses the other.
  const focus = { onFocus: () => setIsFocused(true), onBlur: () => setIsFocused(false) };
  return (
    <View style={useWellVariantStyles({ highlightBorder, isFocused, variant: WellVariants.SingleField })}>
      <View style={styles.row}>
        {enableCountryTelCode ? (
          <TextInput
            {...focus}
            allowFontScaling={false}
            aria-label={t('countryCode')}
            autoCorrect={false}
            keyboardAppearance={colors.keyboardAppearance}
            keyboardType="phone-pad"
            placeholderTextColor={colors.text2}
            returnKeyType="done"
            selectionColor={colors.foreground}
            value={countryTelCodeValue}
            onChangeText={(text) => onCountryTelCodeChange?.(toLatinDigits(text))}
            style={[styles.input, styles.code]}
          />
        ) : (
          <VLText textStyle="p" color={colors.text2}>
            {dialingCode}
          </VLText>
        )}
        <TextInput
          {...focus}
          allowFontScaling={false}
          ref={input}
          aria-label={rest.placeholder ?? t('form.placeholder.phoneNumber')}
          autoFocus={autoFocus && Platform.OS === 'ios'}
          autoComplete="tel-national"
          autoCorrect={false}
          keyboardAppearance="dark"
          keyboardType="number-pad"
          placeholderTextColor={colors.text2}
          returnKeyType="done"
          selectionColor={colors.foreground}
          {...rest}
          // A limit of the field's own would cut what is filled in before its brackets and blanks have gone.
          onChangeText={(text) =>
            onChangeText?.(readPhoneNumber(toLatinDigits(text), dialingCode, countryCode === 'USA' ? 10 : 15))
          }
          style={[styles.input, styles.number, rest.style]}
        />
      </View>
    </View>
  );
}

/**
 * `minWidth: 0` lets the number field shrink beside the code on narrow screens. Its `paddingLeft`
 * has to come after the shared `padding: 0` in the style list, and sets the text off from the
 * dividing line.
 */
const createStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 21, marginHorizontal: 25 },
    input: { ...inputText('p'), color: colors.foreground, padding: 0 },
    code: { width: small ? 48 : 62 },
    number: { flex: 1, minWidth: 0, height: 24, paddingLeft: 25, borderLeftWidth: 1, borderLeftColor: colors.ui1 },
  });
