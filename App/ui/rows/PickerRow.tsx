import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import { Icon } from '../icons/Icon.tsx';
import { edge, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  /** The mark of what is chosen now: green where money buys, red where something is sold. */
  selected?: 'up' | 'down' | false;
  onPress: () => void;
  children: ReactNode;
}

/** A choice in a list, drawn by its children. */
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
