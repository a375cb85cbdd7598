import { StyleSheet } from 'react-native';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { VLHairlineWidth } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';

/** Of the three figures and of their placeholders. */
export const createGlobalMarketStyles = (colors: ThemeColors) =>
  StyleSheet.create({
    // The line behind the last column falls outside.
    row: { height: 58, flexDirection: 'row', marginBottom: space[12], marginRight: -1 },
    column: {
      flexBasis: '33%',
      flexGrow: 1,
      minWidth: 0,
      alignItems: 'flex-start',
      justifyContent: 'space-between',
      paddingHorizontal: space[16],
      borderRightWidth: VLHairlineWidth,
      borderColor: colors.rules,
    },
    // The figures stay in line when a long label shrinks.
    label: { lineHeight: 14 },
    value: { maxWidth: '100%' },
    first: { paddingLeft: edge.text },
  });
