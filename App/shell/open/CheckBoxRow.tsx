/*
 * Draws a tick box with its text beside it as one control: the caller holds the state, and a press
 * on the text reports the opposite of `checked`, just as the box would.
 */
import { StyleSheet, View } from 'react-native';
import { CheckBox } from '../../ui/controls/CheckBox.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  text: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
  /**
   * Goes to the box with `checked` and `onChange`; the text keeps its colour on an error.
   */
  error?: boolean;
}

/** What a card lets the user tick off, between its text and its button. */
export function CheckBoxRow({ text, ...box }: Props) {
  const { text2 } = useThemeColors();
  return (
    <View style={styles.row}>
      <CheckBox aria-label={text} {...box} />
      <VLText textStyle="small" color={text2} onPress={() => box.onChange(!box.checked)}>
        {text}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginTop: 24,
    marginBottom: 42,
  },
});
