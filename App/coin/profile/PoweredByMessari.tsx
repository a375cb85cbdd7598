import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ThemedImage } from '../../ui/images/ThemedImage.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useOpenMessari } from './useOpenMessari.ts';

export function PoweredByMessari({ slug }: { slug?: string }) {
  const { text2 } = useThemeColors();
  const { tLegacy } = useLocale();
  const open = useOpenMessari(slug);
  return (
    <View style={styles.row}>
      <VLText textStyle="xs" color={text2}>
        {tLegacy('powered_by')}
      </VLText>
      <Touchable role="link" aria-label={environment.messariWebName} onPress={open}>
        <ThemedImage name="MessariLogo" />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: space[8] } });
