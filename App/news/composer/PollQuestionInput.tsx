/*
 * Shows the poll's question as a multiline input with a character counter beside it. The text is
 * controlled from outside: typing goes through updatePollText and returns as pollText, which feeds
 * both the input and the counter. The scroll ref and the focus handlers pass straight on to
 * ComposerInput.
 */
import { StyleSheet, View } from 'react-native';
import { useLocale } from '../../ui/locale/context.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { ComposerInput } from './ComposerInput.tsx';
import { Counter } from './Counter.tsx';
import type { ScrollViewRef } from './useReveal.ts';

/**
 * Shared by the input, which stops there, and the counter, so that both speak of the same limit.
 */
const MAX_LENGTH = 200;

interface Props {
  pollText: string;
  disabled: boolean;
  highlightMissingFields: boolean;
  keyboardAwareScrollViewRef: ScrollViewRef;
  updatePollText: (text: string) => void;
  onFocus: () => void;
  onBlur: () => void;
}

export function PollQuestionInput({ pollText, disabled, highlightMissingFields, updatePollText, ...rest }: Props) {
  // color1 marks a missing question through the placeholder, so a filled question shows no sign of
  // it.
  const { color1, text3 } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <View style={styles.field}>
      <ComposerInput
        {...rest}
        multiline
        editable={!disabled}
        value={pollText}
        maxLength={MAX_LENGTH}
        onChangeText={updatePollText}
        placeholder={tLegacy('poll_placeholder_question')}
        placeholderTextColor={highlightMissingFields ? color1 : text3}
        style={styles.input}
      />
      <Counter length={pollText.length} long={160} max={MAX_LENGTH} style={styles.counter} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'flex-end', gap: space[12] },
  input: { flex: 1, minWidth: 0, minHeight: 40, fontSize: 15 },
  counter: { minWidth: 24, textAlign: 'right' },
});
