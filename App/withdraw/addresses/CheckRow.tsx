/*
 * Renders a controlled checkbox whose whole row can be pressed. The row holds no state: a press
 * reports the opposite of checked, and the tick changes once the parent passes the new value back.
 */
import { StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { CheckCircle } from '../../ui/controls/CheckBox.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  text: string;
  checked: boolean;
  error?: boolean;
  /**
   * Receives the wanted state, not the current one: a press while checked is false calls it with
   * true.
   */
  onChange: (checked: boolean) => void;
}

/** Something to tick off, anywhere on its row. */
export function CheckRow({ text, checked, error, onChange }: Props) {
  const { foreground } = useThemeColors();
  return (
    <Touchable role="checkbox" aria-checked={checked} onPress={() => onChange(!checked)} style={styles.row}>
      <CheckCircle useGreenCheckMark checked={checked} error={error} />
      <VLText textStyle="p" color={foreground} style={styles.text}>
        {text}
      </VLText>
    </Touchable>
  );
}

/**
 * The text takes the width left beside the circle, so a long one wraps inside the row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: heights.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[16],
    marginHorizontal: edge.text,
  },
  text: { flex: 1 },
});
