/*
 * Presents the debit card on an announcement page and, on the button, takes the user to the next
 * step towards getting one. The page closes first; then the state of the store decides between
 * signing in, a dialog and a screen. It does not know what it is shown in: the window around it
 * passes `dismiss`.
 */
import { useContext } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { AuthModalContext } from '../../account/AuthModalContext.ts';
import { showGlobalDialog } from '../../core/globalDialogs/actions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { mainNav } from '../../shell/open/mainNav.ts';
import { ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLStatusBar } from '../../ui/screens/VLStatusBar.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { nightColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { DebitCardPicture, SwipeGradientBackground } from '../banners/pictures.tsx';
import { Announcement } from './Announcement.tsx';
import { findCardStep } from './findCardStep.ts';

/** Until the page has slid away. */
const LEAVING = 500;

/** Praises the debit card, and leads to it. */
export function SwipeMarketingContent({ dismiss }: { dismiss: () => void }) {
  const { t } = useLocale();
  const { dispatch, getState } = useAppStore();
  const openAuthModal = useContext(AuthModalContext);
  const window = useWindowDimensions();
  // The smaller ratio wins, so the picture fits both ways. A window 414 wide and 672 high gives 1
  // and 0.75, hence 0.75 and a picture of 255 by 160.5.
  const scale = Math.min(window.height / 896, window.width / 414);
  const { background, foreground2 } = nightColors;

  const start = () => {
    dismiss();
    // Read at the press, without subscribing, so the step fits the state of that moment.
    const step = findCardStep(getState());
    // Only signing in waits for the page to be gone; the other steps start at once. Apart from
    // 'verificationInProgress', which names a dialog, the remaining steps are used as route names:
    // a new step must be a route or get its own branch.
    if (step === 'signIn') setTimeout(openAuthModal, LEAVING);
    else if (step === 'verificationInProgress') dispatch(showGlobalDialog(step));
    else if (step === 'Modal_KycStack') mainNav.navigate(step, { title: t('kyc.verifyForCard') });
    else mainNav.navigate(step);
  };
  return (
    <Announcement
      backgroundColor={background}
      color={foreground2}
      dismiss={dismiss}
      button={{ variant: ButtonVariant.white, textColor: background, onPress: start, children: t('getStarted') }}
      ground={
        <>
          <View aria-hidden style={StyleSheet.absoluteFill}>
            <SwipeGradientBackground />
          </View>
          <VLStatusBar backgroundColor={background} barStyle="light-content" />
        </>
      }
    >
      <VLText role="heading" textStyle="H3" color={foreground2}>
        {t('swipe.spendCryptoAnytimeAnywhere')}
      </VLText>
      <VLText textStyle="p" color={foreground2}>
        {t('swipe.payForGoddsAndServicesWithYourVellarinAccount')}
      </VLText>
      <View style={styles.picture}>
        <DebitCardPicture width={340 * scale} height={214 * scale} style={{ transform: [{ rotate: '-8deg' }] }} />
      </View>
    </Announcement>
  );
}

const styles = StyleSheet.create({
  picture: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: space[16] },
});
