/*
 * Draws a thin horizontal bar, a coloured strip lying on a track, and reports the same percentage
 * to screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  /** 0 to 100. */
  progress?: number;
  height?: number;
}

export function ProgressBar({ progress = 0, height = 1 }: Props) {
  const { rules, up } = useThemeColors();
  // Track and strip share this shape, so they cover each other exactly; at 40 the strip takes 40%
  // of the track's width.
  const bar = { height, maxHeight: height, borderRadius: 2 };
  return (
    <View role="progressbar" aria-valuenow={progress} aria-valuemin={0} aria-valuemax={100} style={styles.all}>
      <View style={[bar, { backgroundColor: rules }]}>
        <View style={[bar, { width: `${progress}%`, backgroundColor: up }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ all: { flexGrow: 1, justifyContent: 'center' } });
