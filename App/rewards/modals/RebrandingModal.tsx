/*
 * Fills the announcement page with the old logo, the new one and a line of text. The cross and the
 * button do the same thing: they set one onboarding key. `DynamicFeatureModal` follows that key in
 * the store and takes the window away, so no callback is passed in.
 */
import { StyleSheet, View } from 'react-native';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { TovraLogo } from '../../images/TovraLogo.tsx';
import { VellarinLogo } from '../../images/VellarinLogo.tsx';
import { ButtonVariant } from '../../ui/buttons/types.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { VLStatusBar } from '../../ui/screens/VLStatusBar.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { nightColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { Announcement } from './Announcement.tsx';

/** The app has another name. The same at night and by day. */
export function RebrandingModal() {
  // Taken straight from the night palette, not from the theme hook. The light status bar relies on
  // this: its text would be hard to read over a light background.
  const { background, foreground, ui3 } = nightColors;
  const { t } = useLocale();
  const dispatch = useAppDispatch();
  // Has to be the key that `featureKeys` lists for 'REBRAND'; with another one the window would
  // stay open.
  const dismiss = () => dispatch(enableOnboardingKey('dismissedRebrandModal'));
  return (
    <Announcement
      ground={<VLStatusBar barStyle="light-content" />}
      backgroundColor={background}
      color={foreground}
      dismiss={dismiss}
      button={{ variant: ButtonVariant.white, textColor: ui3, onPress: dismiss, children: t('form.ok') }}
    >
      <View style={styles.middle}>
        <VellarinLogo width={200} height={41} />
        <VLText textStyle="H6" color={foreground}>
          {t('rebrand.isNow')}
        </VLText>
        <TovraLogo width={190} height={58} />
      </View>
      <VLText textStyle="p" color={foreground} textAlign="center">
        {t('rebrand.newNameSameMission')}
      </VLText>
    </Announcement>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space[32] },
});
