import { StyleSheet, View } from 'react-native';
import { Touchable, type TouchableProps } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Look {
  checked?: boolean;
  error?: boolean;
  useGreenCheckMark?: boolean;
}

interface Props extends Look, Pick<TouchableProps, 'aria-label' | 'testID'> {
  onChange?: (checked: boolean) => void;
}

/** Changes only when the caller hands over the new `checked`. */
export const CheckBox = ({ checked = false, error, useGreenCheckMark, onChange, ...rest }: Props) => (
  <Touchable {...rest} role="checkbox" aria-checked={checked} onPress={() => onChange?.(!checked)}>
    <CheckCircle checked={checked} error={error} useGreenCheckMark={useGreenCheckMark} />
  </Touchable>
);

/** Only drawn, for rows that are pressed as a whole. */
export function CheckCircle({ checked = false, error, useGreenCheckMark }: Look) {
  const { background, down, foreground, text3, up } = useThemeColors();
  const fill = useGreenCheckMark ? up : foreground;
  return (
    <View
      style={[
        styles.circle,
        { borderColor: error ? down : checked ? fill : text3 },
        checked && { backgroundColor: fill },
      ]}
    >
      {checked && <Icon name="Checkmark" size={16} color={background} />}
    </View>
  );
}

const styles = StyleSheet.create({
  circle: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 12 },
});
