import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge, heights, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { RowLabelContext } from './RowLabelContext.ts';

interface Props {
  label: string;
  bottomBorder?: boolean;
  /** The control, at the right edge. */
  children?: ReactNode;
}

export function AddTransactionRow({ label, bottomBorder, children }: Props) {
  const { rules, text2 } = useThemeColors();
  return (
    <View style={[styles.row, bottomBorder && { borderBottomWidth: 1, borderBottomColor: rules }]}>
      <VLText textStyle="p" color={text2} style={styles.label}>
        {label}
      </VLText>
      <View style={styles.control}>
        <RowLabelContext value={label}>{children}</RowLabelContext>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    height: heights.rowForm,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space[12],
    marginHorizontal: edge.text,
  },
  label: { maxWidth: '70%' },
  control: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
});
