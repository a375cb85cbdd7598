import { StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { heights, radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  /** What was picked; without it the placeholder is shown. */
  text?: string;
  placeholder: string;
  highlightMissingFields: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** Opens a sheet to pick from. */
export function PickerField({ text, placeholder, highlightMissingFields, disabled, onPress }: Props) {
  const { color1, foreground, text2, ui1 } = useThemeColors();
  return (
    <Touchable
      disabled={disabled}
      onPress={onPress}
      style={[styles.field, { borderColor: highlightMissingFields && !text ? color1 : ui1 }]}
    >
      <VLText textStyle="small" color={text ? foreground : text2} numberOfLines={1} style={styles.text}>
        {text || placeholder}
      </VLText>
      <Icon name="arrow_down" size={24} color={foreground} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  field: {
    height: heights.touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[8],
    paddingLeft: space[16],
    paddingRight: space[12],
    borderWidth: 1,
    borderRadius: radius.button,
  },
  text: { flex: 1 },
});
