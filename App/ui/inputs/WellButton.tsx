/*
 * Draws a pressable box that looks like a text field and shows the chosen value, or the
 * placeholder in text2 while the value is empty or missing. Whatever props are not its own are
 * gathered in look and go whole to useWellVariantStyles.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import { VLText } from '../text/VLText.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';
import { useWellVariantStyles, type WellLook } from './useWellVariantStyles.ts';

/**
 * Without multiline, as the text is cut to one line.
 */
interface Props extends Omit<WellLook, 'multiline'> {
  value?: string | null;
  placeholder?: string;
  onPress: () => void;
}

/** A well that opens a picker. */
export function WellButton({ value, placeholder, onPress, ...look }: Props) {
  const { foreground, text2 } = useThemeColors();
  return (
    <Touchable
      disabled={look.disabled}
      onPress={onPress}
      aria-label={[placeholder, value].filter(Boolean).join(', ')}
      style={useWellVariantStyles(look)}
    >
      <VLText textStyle="p" color={value ? foreground : text2} numberOfLines={1} style={styles.text}>
        {value || placeholder}
      </VLText>
    </Touchable>
  );
}

const styles = StyleSheet.create({ text: { flex: 1, marginHorizontal: 24 } });
