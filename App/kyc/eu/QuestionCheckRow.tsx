/*
 * Draws one answer as a row with a check circle and its text. The row keeps no state: the parent
 * says whether it is ticked and changes that when onPress is called.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { CheckCircle } from '../../ui/controls/CheckBox.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { heights, space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';

interface Props {
  text: string;
  optionSelected: boolean;
  onPress: () => void;
}

/** An answer that can be ticked off, anywhere on its row. */
export function QuestionCheckRow({ text, optionSelected, onPress }: Props) {
  const [styles, { foreground }] = useThemedStyles(createStyles);
  // The whole row is one checkbox to a screen reader, with the text as its name, so a tap on the
  // text counts as much as one on the circle.
  return (
    <Touchable role="checkbox" aria-checked={optionSelected} aria-label={text} onPress={onPress} style={styles.row}>
      <CheckCircle useGreenCheckMark checked={optionSelected} />
      <VLText textStyle="p" color={foreground} style={styles.text}>
        {text}
      </VLText>
    </Touchable>
  );
}

/**
 * A minimum height, not a fixed one, lets the row grow when a long answer wraps.
 */
const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[16],
      minHeight: heights.touch,
      paddingVertical: space[8],
      paddingHorizontal: small ? 32 : 40,
    },
    text: { flex: 1 },
  });
