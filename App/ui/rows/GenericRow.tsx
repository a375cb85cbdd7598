import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '../buttons/Touchable.tsx';
import type { ThemeColors } from '../theme/palettes.ts';
import { edge, space } from '../theme/space.ts';
import { useThemedStyles } from '../theme/useThemedStyles.ts';

export interface GenericRowProps extends Omit<ComponentProps<typeof View>, 'style' | 'children'> {
  /** "bottom": a rule under the row; true: one above, too. */
  border?: 'bottom' | boolean;
  /** At the left. */
  iconDescriptor?: ReactNode;
  /** At the right. */
  iconAction?: ReactNode;
  onPress?: () => void;
  rowStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function GenericRow({
  border = false,
  iconDescriptor,
  iconAction,
  onPress,
  rowStyle,
  children,
  ...content
}: GenericRowProps) {
  const [styles] = useThemedStyles(createRowStyles);
  return (
    <Touchable role={onPress ? 'button' : 'none'} disabled={!onPress} onPress={onPress} style={styles.inset}>
      <View
        style={[styles.row, border && styles.ruleBelow, border && border !== 'bottom' && styles.ruleAbove, rowStyle]}
      >
        {iconDescriptor}
        <View {...content} style={styles.content}>
          {children}
        </View>
        {iconAction}
      </View>
    </Touchable>
  );
}

/** A row with its rules stands inside the text edge on both sides; all of its width can be touched. */
export const createRowStyles = (colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    inset: { paddingHorizontal: small ? space[16] : edge.text },
    row: {
      minHeight: small ? 60 : 80,
      flexDirection: 'row',
      alignItems: 'center',
      gap: space[12],
      // Where a text needs two lines.
      paddingVertical: space[8],
    },
    content: { flex: 1, alignItems: 'flex-start' },
    ruleBelow: { borderBottomWidth: 1, borderBottomColor: colors.rules },
    ruleAbove: { borderTopWidth: 1, borderTopColor: colors.rules },
  });
