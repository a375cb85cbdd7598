/*
 * Draws strings as list items with a mark in front, and lets elements through untouched. The
 * number is the place in items, so an element uses one up: of a string, an element and a string,
 * the strings get "1." and "3.".
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../theme/space.ts';
import { useThemeColors } from '../theme/useThemeColors.ts';
import type { TextStyleName } from './textStyles.ts';
import { VLText } from './VLText.tsx';

interface Props {
  /**
   * A string is its own key, so no two may be equal; an element needs a key from the caller.
   */
  items: ReactNode[];
  textStyle?: TextStyleName;
  /** In place of the numbers. */
  bullet?: string;
}

/** Steps or conditions, one under the other. An element stands as it is, without a number. */
export function NumberedList({ items, textStyle = 'p', bullet }: Props) {
  const { foreground } = useThemeColors();
  return (
    <View role="list" style={styles.list}>
      {items.map((item, index) =>
        typeof item === 'string' ? (
          <View key={item} role="listitem" style={styles.item}>
            <VLText textStyle={textStyle} color={foreground} style={styles.mark}>
              {bullet ?? `${index + 1}.`}
            </VLText>
            <VLText textStyle={textStyle} color={foreground} style={styles.text}>
              {item}
            </VLText>
          </View>
        ) : (
          item
        ),
      )}
    </View>
  );
}

/**
 * The minimum width lines up the texts behind narrow marks; a wider mark moves its own text along.
 */
const styles = StyleSheet.create({
  list: { gap: space[12] },
  item: { flexDirection: 'row', gap: space[8] },
  mark: { minWidth: 20 },
  text: { flex: 1 },
});
