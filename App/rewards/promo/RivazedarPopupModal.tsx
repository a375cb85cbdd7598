import { ScrollView, StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { openUrl } from '../../device/links';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLStatusBar } from '../../ui/screens/VLStatusBar.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { width } from '../../ui/theme/screen.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { InBloom } from './InBloom.tsx';

const isWide = width > 400;

/** The festival's greeting, in its own colours: its NFT has arrived. */
export function RivazedarPopupModal({ dismiss }: { dismiss: () => void }) {
  const { color6, foreground3 } = useThemeColors();
  const { t, tLegacy } = useLocale();
  return (
    <SafeAreaScreen style={styles.page}>
      <VLStatusBar barStyle="dark-content" />
      <Touchable aria-label={tLegacy('close')} onPress={dismiss} style={styles.close}>
        <Icon name="Cancel" size={24} color={foreground3} />
      </Touchable>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <View style={styles.flowers}>
          <InBloom />
        </View>
        <View style={styles.claimed}>
          <Icon name="Success" size={28} color={color6} />
          <VLText role="heading" textStyle="H5" color="#000000">
            {t('claimed')}
          </VLText>
        </View>
        <Touchable role="link" onPress={() => void openUrl(environment.festivalNftUrl)}>
          <VLText textStyle="p" color="#000000" textAlign="center">
            {t('viewYourSeedInYourNftWallet')}
          </VLText>
        </Touchable>
      </ScrollView>
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: '#FFFBF6' },
  close: { alignSelf: 'flex-end', marginVertical: 18, marginRight: 25 },
  content: { alignItems: 'center', paddingHorizontal: space[32] },
  flowers: { marginTop: isWide ? 62 : 30, marginBottom: isWide ? 76 : 36 },
  claimed: { flexDirection: 'row', alignItems: 'center', gap: space[12], marginBottom: isWide ? 55 : 25 },
});
