import { StyleSheet } from 'react-native';
import { textStyles } from '../../ui/text/textStyles.ts';
import { edge, heights } from '../../ui/theme/space.ts';

/** The columns that the rows of the pair list share with their header. */
export const pnlStyles = StyleSheet.create({
  col1: { flex: 27, minWidth: 0, flexDirection: 'row', alignItems: 'center' },
  col2: { flex: 33, minWidth: 0, alignItems: 'flex-end' },
  col3: { flex: 40, minWidth: 0, alignItems: 'flex-end' },
  arrowIcon: { paddingLeft: 6, lineHeight: textStyles.xsBold.lineHeight },
  flex1: { flex: 1 },
  headerWrapper: { height: 40, flexDirection: 'row', alignItems: 'center', paddingHorizontal: edge.coin },
  row: { height: heights.rowWatch, flexDirection: 'row', alignItems: 'center', paddingHorizontal: edge.coin },
});
