import { useContext } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { AuthModalContext } from '../../account/AuthModalContext.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { Touchable } from '../../ui/buttons/Touchable.tsx';
import { ButtonVariant } from '../../ui/buttons/types.ts';
import { Icon } from '../../ui/icons/Icon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLStatusBar } from '../../ui/screens/VLStatusBar.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { nightColors } from '../../ui/theme/palettes.ts';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { DebitCardPicture, SwipeGradientBackground } from '../banners/pictures.tsx';
import { findCardStep } from './findCardStep.ts';

/** Until the page has slid away. */
const LEAVING = 500;

/** Praises the debit card, and leads to it. */
export function SwipeMarketingContent({ dismiss }: { dismiss: () => void }) {
  const { t, tLegacy } = useLocale();
  const { dispatch, getState } = useAppStore();
  const openAuthModal = useContext(AuthModalContext);
  const window = useWindowDimensions();
  const scale = Math.min(window.height / 896, window.width / 414);
  const { background, foreground2 } = nightColors;

  const start = () => {
    dismiss();
    const step = findCardStep(getState());
    if (step === 'signIn') setTimeout(openAuthModal, LEAVING);
    else if (step === 'verificationInProgress') dispatch(showGlobalDialog(step));
    else if (step === 'Modal_KycStack') mainNav.navigate(step, { title: t('kyc.verifyForCard') });
    else mainNav.navigate(step);
  };
  return (
    <SafeAreaScreen style={{ backgroundColor: background }}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <SwipeGradientBackground />
      </View>
      <VLStatusBar backgroundColor={background} barStyle="light-content" />
      <Touchable aria-label={tLegacy('close')} onPress={dismiss} style={styles.close}>
        <Icon name="Cancel" size={24} color={foreground2} flush="right" />
      </Touchable>
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <VLText role="heading" textStyle="H3" color={foreground2}>
          {t('swipe.spendCryptoAnytimeAnywhere')}
        </VLText>
        <VLText textStyle="p" color={foreground2}>
          {t('swipe.payForGoddsAndServicesWithYourVellarinAccount')}
        </VLText>
        <View style={styles.picture}>
          <DebitCardPicture width={340 * scale} height={214 * scale} style={{ transform: [{ rotate: '-8deg' }] }} />
        </View>
      </ScrollView>
      <View style={styles.button}>
        <Button variant={ButtonVariant.white} textColor={background} onPress={start}>
          {t('getStarted')}
        </Button>
      </View>
    </SafeAreaScreen>
  );
}

const styles = StyleSheet.create({
  close: { alignSelf: 'flex-end', width: 24, height: 24, marginVertical: 18, marginRight: 25 },
  content: { flexGrow: 1, gap: space[16], paddingHorizontal: edge.text, paddingVertical: space[16] },
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: space[16] },
  button: { height: isSmall() ? 52 : 64, marginHorizontal: edge.box, marginVertical: space[16] },
});
