/*
 * Lays out the digit keys and shares the value, the variant and a guarded setter with them through
 * a context. A key works out the whole next text, not just its own digit, and hands it to `pass`,
 * which drops it or sends it to the caller. Nothing is kept here: the keypad moves on only when
 * the caller returns the new text as `value`.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { announce } from '../../device/screenReader.ts';
import { Icon } from '../icons/Icon.tsx';
import { useLocale } from '../locale/context.ts';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { isAllowed, KeyboardContext, type KeypadVariant } from './keypad.ts';
import { NumberKeypadKey } from './NumberKeypadKey.tsx';

interface Props {
  value: string;
  onChangeText: (next: string) => void;
  /** The separator does not count. */
  maxDigits?: number;
  onlyInteger?: boolean;
  variant?: KeypadVariant;
  disabled?: boolean;
  /** Says aloud what each key has made of the value. Never for a PIN. */
  isSpoken?: boolean;
}

/** The app's own keys, for a PIN or an amount. The text is the caller's. */
export function NumberKeypad({
  value,
  onChangeText,
  maxDigits,
  onlyInteger = false,
  variant = 'flat',
  disabled = false,
  isSpoken = false,
}: Props) {
  const { decimalSeparator } = useLocale();
  const colors = useThemeColors();
  const color = { flat: colors.foreground, primary: colors.up, secondary: colors.down }[variant];
  // The last row is one short, and that is what puts the delete key behind it. Without a separator
  // its place is still filled, so "0" stays in the middle.
  const rows = [
    ['1', '2', '3'],
    ['4', '5', '6'],
    ['7', '8', '9'],
    [onlyInteger ? '' : decimalSeparator, '0'],
  ];
  const wasPressed = useRef(false);
  // A text that is not allowed ends here, so the caller never hears of it.
  const pass = (next: string) => {
    if (!isAllowed(value, next, decimalSeparator, maxDigits)) return;
    wasPressed.current = true;
    onChangeText(next);
  };
  // Waits for the changed `value`, so what is spoken is what the caller kept. A change without a
  // press stays silent, and deleting the last digit says "0".
  useEffect(() => {
    if (isSpoken && wasPressed.current) announce(value || '0');
    wasPressed.current = false;
  }, [isSpoken, value]);
  return (
    <KeyboardContext value={{ disabled, value, variant, onChangeText: pass }}>
      <View style={styles.pad}>
        {rows.map((row) => (
          <View key={row[1]} style={styles.row}>
            {row.map((text) => (
              <NumberKeypadKey key={text}>{text}</NumberKeypadKey>
            ))}
            {row.length < 3 && (
              <NumberKeypadKey>
                <Icon name="Arrow" size={24} color={color} />
              </NumberKeypadKey>
            )}
          </View>
        ))}
      </View>
    </KeyboardContext>
  );
}

const styles = StyleSheet.create({
  pad: { height: isSmall() ? 187 : 200, alignSelf: 'stretch' },
  row: { flex: 1, flexDirection: 'row' },
});
