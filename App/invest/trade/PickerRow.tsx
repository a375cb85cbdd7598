import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

interface Props {
  /** The mark of what is chosen now: green where money buys, red where something is sold. */
  selected?: 'up' | 'down' | false;
  onPress: () => void;
  children: ReactNode;
}

export function PickerRow({ selected, onPress, children }: Props) {
  const colors = useThemeColors();
  return (
    <Touchable aria-selected={!!selected} onPress={onPress} style={styles.row}>
      <View style={styles.content}>{children}</View>
      {selected && <Icon flush="right" name="Checkmark" size={24} color={colors[selected]} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space[12], paddingHorizontal: edge.text },
  content: { flex: 1 },
});
