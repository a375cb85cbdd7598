/*
 * Gives the sample pages their common layout: a titled block that stacks its parts with an even
 * gap, and a line that sets small parts side by side. Side margins belong to the section, so parts
 * inside it add none of their own unless the section is wide.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import { edge, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  title: string;
  /** Parts that reach from side to side, such as rows. */
  isWide?: boolean;
  children: ReactNode;
}

/**
 * The title string itself is put in capitals, so callers write it in ordinary case.
 */
export function Section({ title, isWide = false, children }: Props) {
  const { text3 } = useThemeColors();
  // A wide section drops the margins of its parts only; the title keeps its own. When isWide is
  // true the style array holds false, which React Native skips.
  return (
    <View style={styles.section}>
      <VLText role="heading" textStyle="xsBold" color={text3} style={styles.title}>
        {title.toUpperCase()}
      </VLText>
      <View style={[styles.parts, !isWide && styles.inset]}>{children}</View>
    </View>
  );
}

/** Neighbours on one line. */
export function Line({ children }: { children: ReactNode }) {
  return <View style={styles.line}>{children}</View>;
}

/**
 * Parts that don't fit wrap to a new row, and the same gap then separates the rows too.
 */
const styles = StyleSheet.create({
  section: { marginTop: space[32] },
  title: { marginHorizontal: edge.text, marginBottom: space[12] },
  parts: { gap: space[12] },
  inset: { marginHorizontal: edge.text },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space[12] },
});
