import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { heights, radius } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Spread evenly over the bar; more than fit can be scrolled. The keyboard stays up meanwhile. */
export function AccessoryChips({ children }: { children: ReactNode }) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="always"
      keyboardDismissMode="none"
      contentContainerStyle={styles.chips}
    >
      {children}
    </ScrollView>
  );
}

interface ChipProps {
  label: string;
  isSelected?: boolean;
  onPress: () => void;
}

export function AccessoryChip({ label, isSelected = false, onPress }: ChipProps) {
  const { background, foreground } = useThemeColors();
  return (
    <Touchable
      aria-pressed={isSelected}
      onPress={onPress}
      style={[styles.chip, isSelected && { backgroundColor: foreground }]}
    >
      <VLText textStyle="small" color={isSelected ? background : foreground} numberOfLines={1}>
        {label}
      </VLText>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chips: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  chip: {
    width: 100,
    height: heights.chip,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.chip,
  },
});
