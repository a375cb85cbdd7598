import { StyleSheet } from 'react-native';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';

/** Where headings stand, and what belongs to them. */
export const textEdge = isSmall() ? 32 : 40;

/** How the pages of both rails look. */
export const createPaySafeStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    details: { gap: space[16], marginHorizontal: textEdge, marginBottom: space[12] },
    /** Chosen, not typed: an outline in place of a ground. */
    accountBox: {
      minHeight: small ? 52 : 64,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[12],
      marginHorizontal: edge.box,
      paddingHorizontal: space[24],
      paddingVertical: space[8],
      borderWidth: 1,
      borderColor: colors.ui1,
      borderRadius: 20,
    },
    account: { flex: 1, gap: space[2] },
    accounts: { flexGrow: 0, marginTop: space[8], marginBottom: space[24] },
    accountRow: {
      minHeight: 60,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[12],
      paddingHorizontal: edge.text,
    },
    link: {
      minHeight: 44,
      alignSelf: 'flex-start',
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[8],
      marginHorizontal: textEdge,
    },
    waiting: { height: 60 },
  });
