import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ThemedImage } from '../../ui/images/ThemedImage.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useOpenMessari } from './useOpenMessari.ts';

export function LearnMoreOnMessari({ slug }: { slug?: string }) {
  const { foreground, text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  const open = useOpenMessari(slug);
  return (
    <View style={styles.row}>
      <ThemedImage name="MessariMark" style={styles.mark} />
      <VLText textStyle="xs" color={text2}>
        {tLegacy('learn_more_on')}
      </VLText>
      <Touchable role="link" onPress={open}>
        <VLText textStyle="xsBold" color={foreground} style={styles.link}>
          {environment.messariWebName}
        </VLText>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space[4] },
  mark: { width: 20, height: 20, marginRight: space[4] },
  link: { textDecorationLine: 'underline' },
});
