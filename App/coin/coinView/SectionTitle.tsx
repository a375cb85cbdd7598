import { StyleSheet } from 'react-native';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Above a part of a coin view tab. */
export function SectionTitle({ title }: { title: string }) {
  const { foreground } = useThemeColors();
  return (
    <VLText role="heading" textStyle="H6" color={foreground} numberOfLines={1} style={styles.title}>
      {title}
    </VLText>
  );
}

const styles = StyleSheet.create({
  title: { paddingTop: space[24], paddingBottom: space[8] },
});
