import { StyleSheet, View } from 'react-native';
import { ThemedIllustration } from '../../images/ThemedIllustration.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { verticalScaleExponentialShrink } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Stands where price and chart would be, for a coin that nobody trades yet. */
export function CoinNotListedPlaceholder() {
  const { foreground, text3 } = useThemeColors();
  const { tLegacy } = useLocale();
  return (
    <View style={styles.block}>
      <View aria-hidden style={styles.header}>
        <ThemedIllustration name="CoinDetailHeaderPlaceholder" width="100%" />
      </View>
      <View aria-hidden style={styles.volume}>
        <ThemedIllustration name="VolumePlaceHolder" width="100%" preserveAspectRatio="none" />
      </View>
      <VLText
        role="heading"
        textStyle="H6"
        color={foreground}
        textAlign="center"
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
      >
        {tLegacy('not_listed_on_exchange')}
      </VLText>
      <VLText textStyle="pBold" color={text3} textAlign="center" numberOfLines={3}>
        {tLegacy('pricing_will_be_available')}
      </VLText>
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    height: verticalScaleExponentialShrink(350, 100),
    justifyContent: 'center',
    gap: space[8],
    paddingHorizontal: space[32],
  },
  header: { position: 'absolute', top: space[16], left: edge.coin, right: edge.coin },
  volume: { position: 'absolute', bottom: 0, left: 0, right: 0 },
});
