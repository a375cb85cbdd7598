import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props extends Pick<TouchableProps, 'aria-label' | 'aria-labelledby' | 'testID'> {
  checked?: boolean;
  error?: boolean;
  useGreenCheckMark?: boolean;
  onChange?: (checked: boolean) => void;
}

/** Changes only when the caller hands over the new `checked`. */
export function CheckBox({ checked = false, error, useGreenCheckMark, onChange, ...rest }: Props) {
  const { background, down, foreground, text3, up } = useThemeColors();
  const fill = useGreenCheckMark ? up : foreground;
  return (
    <Touchable
      {...rest}
      role="checkbox"
      aria-checked={checked}
      onPress={() => onChange?.(!checked)}
      style={[
        styles.circle,
        { borderColor: error ? down : checked ? fill : text3 },
        checked && { backgroundColor: fill },
      ]}
    >
      {checked && <Icon name="Checkmark" size={16} color={background} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  circle: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderRadius: 12 },
});
