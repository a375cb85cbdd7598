/*
 * Draws a pressable text with a check mark while it is selected. The other props go on to
 * Touchable after aria-selected, so a caller can override that. A passed style is added after the
 * row's own and wins.
 */
import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import { VLText } from '../text/VLText.tsx';
import { isSmall } from '../theme/screen.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props extends TouchableProps {
  selected?: boolean;
  text: string;
}

/** A choice in a list. */
export function SelectorsRow({ selected = false, text, style, ...rest }: Props) {
  const { foreground, up } = useThemeColors();
  return (
    <Touchable aria-selected={selected} {...rest} style={[styles.row, style]}>
      <VLText textStyle="pBold" color={foreground} numberOfLines={2} style={styles.text}>
        {text}
      </VLText>
      {selected && <Icon flush="right" name="Checkmark" size={isSmall() ? 26 : 32} color={up} />}
    </Touchable>
  );
}

/**
 * The height is fixed at 45 or 64, with room for a check mark of 26 or 32, so choosing a row does
 * not move the ones below.
 */
const styles = StyleSheet.create({
  row: { height: isSmall() ? 45 : 64, flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1 },
});
