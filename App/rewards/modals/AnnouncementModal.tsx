/*
 * Shows a covering page with the terms and two ways on, one to the invest tab and one to the
 * "More" tab. Whether it is up is decided by the parent through `visible`; nothing here closes it
 * directly. Both ways run the same acceptance of the terms before they change the tab.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { ThemedIllustration } from '../../images/ThemedIllustration.tsx';
import { goHome } from '../../shell/open/mainNav.ts';
import { Button } from '../../ui/buttons/Button.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModalTextButton } from '../../ui/modals/PromptModalTextButton.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { isSmall } from '../../ui/theme/screen.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { FirstRunPage } from './FirstRunPage.tsx';
import { TermsText } from './TermsText.tsx';
import { useAcceptTerms } from './useAcceptTerms.ts';

/** Tells whoever knows the app as a tracker that one can invest with it now. */
export function AnnouncementModal({ visible }: { visible: boolean }) {
  const { foreground, text2 } = useThemeColors();
  const { t } = useLocale();
  const accept = useAcceptTerms();
  useEffect(() => AnalyticsLegacy.logPageView('Announcement Modal'), []);
  // Has to stay below the hooks: React needs the same hooks in each render, whether the page is up
  // or not.
  if (!visible) return null;

  // Returns a handler, so nothing is accepted while rendering. "Not now" puts off investing, not
  // the terms: `goTo('More')` accepts them just as `goTo('InvestTab')` does.
  const goTo = (tab: 'InvestTab' | 'More') => () => {
    accept();
    goHome(tab);
  };
  // Used twice: as the visible heading, and as the label by which a screen reader announces the
  // page.
  const title = t('onboarding.upgradeTitle');
  return (
    <FirstRunPage label={title}>
      <SafeAreaScreen>
        <VLText
          role="heading"
          textStyle="H3"
          color={foreground}
          textAlign="center"
          numberOfLines={2}
          adjustsFontSizeToFit
          style={styles.title}
        >
          {title}
        </VLText>
        <View aria-hidden style={styles.picture}>
          <ThemedIllustration name="OnboardingSplash" width="100%" height="100%" />
        </View>
        <TermsText color={text2} style={styles.terms} />
        <View style={styles.button}>
          <Button onPress={goTo('InvestTab')}>{t('onboarding.startInvesting')}</Button>
        </View>
        <View style={styles.option}>
          <PromptModalTextButton text={t('form.notNow')} onPress={goTo('More')} />
        </View>
      </SafeAreaScreen>
    </FirstRunPage>
  );
}

/**
 * Only the picture has `flex: 1`, so it takes the height that the rest leaves over. On a low
 * screen it shrinks first, and the terms and buttons keep their size.
 */
const styles = StyleSheet.create({
  title: { marginTop: space[32], marginHorizontal: edge.text },
  picture: { flex: 1, marginVertical: space[24] },
  terms: { marginHorizontal: edge.text },
  button: { height: isSmall() ? 52 : 64, marginTop: space[16], marginHorizontal: edge.box },
  option: { marginBottom: space[8] },
});
