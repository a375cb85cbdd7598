import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import { edge, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

interface Props {
  title: string;
  text?: string;
  /** From the sides of the screen. */
  inset?: number;
  /** Keeps to the top, clear of the keyboard. */
  hasKeyboard?: boolean;
  /** The one button that helps. */
  children?: ReactNode;
}

/** What a list says when there is nothing in it. */
export function EmptyState({ title, text, inset = edge.text, hasKeyboard = false, children }: Props) {
  const { foreground, text2 } = useThemeColors();
  return (
    <View style={[styles.panel, { paddingHorizontal: inset }, hasKeyboard && styles.compact]}>
      <VLText role="heading" textStyle="H5" color={foreground}>
        {title}
      </VLText>
      {text ? (
        <VLText textStyle="p" color={text2}>
          {text}
        </VLText>
      ) : null}
      {children && <View style={styles.help}>{children}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { gap: space[8], paddingVertical: space[32] },
  compact: { paddingVertical: space[16] },
  help: { marginTop: space[16] },
});
