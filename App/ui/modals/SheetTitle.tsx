import { StyleSheet } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import { edge, space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';

/** Over the rows of a sheet, on one line with their texts. */
export function SheetTitle({ children }: { children: string }) {
  const { foreground } = useThemeColors();
  return (
    <VLText role="heading" textStyle="H4" color={foreground} style={styles.title}>
      {children}
    </VLText>
  );
}

const styles = StyleSheet.create({ title: { marginHorizontal: edge.text, marginBottom: space[16] } });
