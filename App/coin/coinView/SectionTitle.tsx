import { StyleSheet, View } from 'react-native';
import { Divider } from '../../ui/rows/Divider.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Above a part of a coin view tab. A table below brings its own line. */
export function SectionTitle({ title, divider = false }: { title: string; divider?: boolean }) {
  const { foreground } = useThemeColors();
  return (
    <View>
      <VLText role="heading" textStyle="H6" color={foreground} numberOfLines={1} style={styles.title}>
        {title}
      </VLText>
      {divider && <Divider />}
    </View>
  );
}

const styles = StyleSheet.create({
  title: { paddingHorizontal: edge.coin, paddingTop: space[24], paddingBottom: space[8] },
});
