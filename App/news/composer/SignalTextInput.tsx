/*
 * Wraps ComposerInput for the text of the signal itself. The text is controlled by the parent,
 * which gets each edit through updateSignalText, and maxLength stops input at the same
 * MAX_SIGNAL_LENGTH that the post bar counts against. Scroll ref and focus handlers pass through
 * untouched.
 */
import { StyleSheet } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { ComposerInput } from './ComposerInput.tsx';
import { MAX_SIGNAL_LENGTH } from './draft.ts';
import { LOGO_COLUMN } from './layout.ts';
import type { ScrollViewRef } from './useReveal.ts';

interface Props {
  signalText: string;
  pollEnabled: boolean;
  highlightMissingFields: boolean;
  keyboardAwareScrollViewRef: ScrollViewRef;
  updateSignalText: (text: string) => void;
  onFocus: () => void;
  onBlur: () => void;
}

/** Takes all the room below it, so that a touch anywhere under the text goes on with it; a poll needs that room. */
export function SignalTextInput({ signalText, pollEnabled, highlightMissingFields, updateSignalText, ...rest }: Props) {
  // color1 replaces the placeholder's usual colour when missing fields are highlighted; once there
  // is text, nothing of it is seen.
  const { color1, text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <ComposerInput
      {...rest}
      multiline
      value={signalText}
      maxLength={MAX_SIGNAL_LENGTH}
      onChangeText={updateSignalText}
      placeholder={tLegacy('signal_post_placeholder')}
      placeholderTextColor={highlightMissingFields ? color1 : text2}
      style={[styles.input, !pollEnabled && styles.filling]}
    />
  );
}

/**
 * The left margin adds the 51 of LOGO_COLUMN to the screen edge, which lines the text up with the
 * team's name above.
 */
const styles = StyleSheet.create({
  input: { fontSize: 16, marginLeft: edge.text + LOGO_COLUMN, marginRight: edge.text, paddingVertical: space[8] },
  filling: { flexGrow: 1 },
});
