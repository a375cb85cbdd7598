import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModalWindow } from '../../ui/modals/ModalWindow.tsx';
import { light } from '../../ui/theme/palettes.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useTurn } from '../modals/useTurn.ts';
import { useBottomTabLayout } from './bottomTabLayout.ts';

interface Props {
  visible: boolean;
  step: ComponentType | undefined;
  /** After a touch anywhere above the tab bar. */
  advance: () => void;
  /** What the mark points at. For screen readers, which take mark and area for one. */
  openTarget?: () => void;
}

/** Dims the screen behind the step that is shown. */
export function CoachMarks({ visible, step: Step, advance, openTarget }: Props) {
  const { background, theme } = useThemeColors();
  const tabBar = useBottomTabLayout();
  const isTheirTurn = useTurn(visible);
  return (
    <ModalWindow visible={isTheirTurn} animationType="fade" onRequestClose={advance}>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: background, opacity: theme === light ? 0.9 : 0.85 }]} />
      <View
        accessible
        onAccessibilityTap={() => {
          advance();
          openTarget?.();
        }}
        // Seen, and not taken: the first touch is enough, wherever it goes.
        onStartShouldSetResponderCapture={() => {
          advance();
          return false;
        }}
        style={styles.area}
      >
        {Step && <Step />}
      </View>
      <View style={{ height: tabBar?.height }} />
    </ModalWindow>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
