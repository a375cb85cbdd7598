import { StyleSheet, View } from 'react-native';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { pageEdge } from './layout.ts';

interface Props {
  headerText: string;
  subText: string;
}

export function EmptyStateText({ headerText, subText }: Props) {
  const [styles, { foreground, text2 }] = useThemedStyles(createStyles);
  return (
    <View style={styles.texts}>
      <VLText role="heading" textStyle="H3" color={foreground} numberOfLines={2} adjustsFontSizeToFit>
        {headerText}
      </VLText>
      <VLText textStyle="p" color={text2} numberOfLines={5} adjustsFontSizeToFit>
        {subText}
      </VLText>
    </View>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    texts: { gap: space[12], paddingTop: small ? space[24] : 64, paddingHorizontal: pageEdge.text },
  });
