/*
 * Draws one dot for each place of a PIN and fills as many as there are characters in `pin`. The
 * same sentence, such as 2 typed of PIN_LENGTH, labels the row and is announced, so the characters
 * themselves are never put into words.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useAnnouncement } from '../../ui/utils/useAnnouncement.ts';
import { PIN_LENGTH } from './pin.ts';

/** How much of a PIN is typed. */
export function PinDots({ pin, activeColor }: { pin: string; activeColor?: string }) {
  const { foreground } = useThemeColors();
  const { t } = useLocale();
  const typed = t('security.typedOfPin', { typed: pin.length, length: PIN_LENGTH });
  // An empty PIN passes the empty string on instead of a sentence about nothing typed.
  useAnnouncement(pin && typed);
  // A typed "0" fills its dot too, since a string with a character in it is truthy.
  return (
    <View accessible role="img" aria-label={typed} style={styles.row}>
      {Array.from({ length: PIN_LENGTH }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place.
          key={index}
          style={[styles.dot, { backgroundColor: pin[index] ? (activeColor ?? foreground) : `${foreground}26` }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 32 },
  dot: { width: 12, height: 12, borderRadius: 6 },
});
