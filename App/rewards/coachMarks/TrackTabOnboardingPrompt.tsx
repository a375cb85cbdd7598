import { ScrollView, StyleSheet, View } from 'react-native';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useOnboardingValue } from '../../core/onboarding/useOnboardingValue.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { asDialog } from '../../ui/modals/asDialog.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { radius, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';

/** Tells whoever came to invest what the portfolios are for. */
export function TrackTabOnboardingPrompt() {
  const { background, color3, foreground2 } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  if (useOnboardingValue('dismissedTrackTabPrompt')) return null;
  const title = t('track.cryptoPositionsOnOtherExchangesAndWallets');
  return (
    <View {...asDialog} aria-label={title} style={[styles.overlay, { backgroundColor: `${background}CC` }]}>
      <View style={[styles.card, { backgroundColor: color3 }]}>
        <ScrollView alwaysBounceVertical={false} style={styles.scroller} contentContainerStyle={styles.texts}>
          <VLText role="heading" textStyle="H4" color={foreground2}>
            {title}
          </VLText>
          <VLText textStyle="p" color={foreground2} style={styles.quiet}>
            {t('track.watchPricesAndTrackProfit')}
          </VLText>
        </ScrollView>
        <View style={styles.button}>
          <Button
            variant={ButtonVariant.white}
            textColor={color3}
            onPress={() => dispatch(enableOnboardingKey('dismissedTrackTabPrompt'))}
          >
            {t('form.ok')}
          </Button>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 5, alignItems: 'center', justifyContent: 'center' },
  card: {
    width: '90%',
    maxWidth: 480,
    maxHeight: '90%',
    gap: space[32],
    padding: space[32],
    borderRadius: radius.card,
  },
  scroller: { flexGrow: 0 },
  texts: { gap: space[16] },
  quiet: { opacity: 0.8 },
  button: { height: isSmall() ? 52 : 64 },
});
