/*
 * Tells card holders about new numbers, with a button that leads to the details. Both the cross
 * and the button set the onboarding key by which `DynamicFeatureModal` closes the window, so
 * having looked at the details counts as having seen the announcement.
 */
import { View } from 'react-native';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { SwipeCardIllustration } from '../../images/SwipeCardIllustration.tsx';
import { mainNav } from '../../shell/open/mainNav.ts';
import { ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLText } from '../../ui/text/VLText.tsx';
import { edge } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { Announcement } from './Announcement.tsx';

/** The card gets another number. */
export function SwipeUpdateModal() {
  const { background, foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  // The key has to match the one in `featureKeys` for 'SWIPE_UPDATE'; the window waits for exactly
  // that.
  const dismiss = () => dispatch(enableOnboardingKey('dismissedSwipeUpdatePrompt'));
  // Closes before it navigates, as the window would otherwise still lie over the new screen.
  const open = () => {
    dismiss();
    mainNav.navigate('RoverIvorazed');
  };
  // The negative margin around the picture undoes the `edge.text` padding of the page's content;
  // the two have to change together.
  return (
    <Announcement
      backgroundColor={background}
      color={foreground}
      dismiss={dismiss}
      button={{
        variant: ButtonVariant.foreground,
        textColor: background,
        onPress: open,
        children: t('swipe.moreDetails'),
      }}
    >
      <VLText role="heading" textStyle="H3" color={foreground}>
        {t('swipe.physicalCardsComingSoon')}
      </VLText>
      <VLText textStyle="p" color={text2}>
        {t('swipe.weWillBeIssuingNewNumbersToAllTovraCardHolders')}
      </VLText>
      <View style={{ flexGrow: 1, justifyContent: 'center' }}>
        {/* The card runs past both sides of the screen. */}
        <View style={{ height: 277, marginHorizontal: -edge.text }}>
          <SwipeCardIllustration />
        </View>
      </View>
    </Announcement>
  );
}
