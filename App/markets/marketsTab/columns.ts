import { StyleSheet } from 'react-native';
import { edge, space } from '../../ui/theme/space.ts';

/** Shared by the rows, their header and their placeholders, so that labels stand over their figures. */
export const columns = StyleSheet.create({
  /** The coin and its price share 70 %: a short price leaves its room to the name. */
  first: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0, paddingLeft: edge.text },
  second: { alignItems: 'flex-end', paddingLeft: space[8] },
  third: { width: '30%', alignItems: 'flex-end', paddingLeft: space[12], paddingRight: edge.text },
});
