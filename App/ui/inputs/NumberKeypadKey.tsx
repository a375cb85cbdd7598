/*
 * Draws one key of the pad and turns a press into the complete next value. It gets the current
 * value and the setter from `KeyboardContext`, so it needs that provider above it to work on an
 * amount.
 */
import { type ReactNode, use } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import { useLocale } from '../locale/context.ts';
import { VLText } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { KeyboardContext } from './keypad.ts';

/** Types its text; a key with a picture deletes. */
export function NumberKeypadKey({ children }: { children: ReactNode }) {
  const { disabled, value, variant, onChangeText } = use(KeyboardContext);
  const colors = useThemeColors();
  const { tLegacy } = useLocale();
  // The kind of child decides everything below. With "12" entered, the text "3" gives "123" and a
  // picture gives "1"; deleting from an empty value leaves it empty.
  const types = typeof children === 'string';
  const color = { flat: colors.foreground, primary: colors.up, secondary: colors.down }[variant];
  return (
    <Touchable
      disabled={disabled}
      aria-hidden={children === ''}
      aria-label={types ? undefined : tLegacy('alert_form_delete')}
      onPress={() => onChangeText(types ? value + children : value.slice(0, -1))}
      style={styles.key}
    >
      {types ? (
        <VLText textStyle="H3" color={color}>
          {children}
        </VLText>
      ) : (
        children
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({ key: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
