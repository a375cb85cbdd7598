/*
 * Sets a heading at the bottom left of a strip 80 high, with the side inset of createRowStyles, so
 * that it begins at the same edge as the content of a GenericRow.
 */
import { StyleSheet, View } from 'react-native';
import { VLText } from '../text/VLText.tsx';
import { useThemedStyles } from '../theme/useThemedStyles.ts';
import { createRowStyles } from './GenericRow.tsx';

export function HeadingRow({ title }: { title: string }) {
  const [row, { foreground }] = useThemedStyles(createRowStyles);
  return (
    <View style={[row.inset, styles.strip]}>
      <VLText role="heading" textStyle="H4" color={foreground} numberOfLines={1} adjustsFontSizeToFit>
        {title}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({ strip: { height: 80, justifyContent: 'flex-end', alignItems: 'flex-start' } });
