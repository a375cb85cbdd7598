/*
 * Explains what address whitelisting means and starts the proof needed to switch it on. The button
 * requests a code through useCodeRequest, and the answer to that request picks the next page of
 * the stack. Nothing is enabled on this page; that happens once a later page has the code.
 */
import { StyleSheet, View } from 'react-native';
import { environment } from '../../core/environment.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserSwipeStatus } from '../../core/tovraUser/selectors.ts';
import { useOpenUrlInAppBrowser } from '../../shell/open/browser.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useCodeRequest } from '../useCodeRequest.ts';
import { useEnableWhitelistCodeEmail, useEnableWhitelistingNavigation } from './whitelisting.ts';

/** What it means to send to approved addresses alone, before it is switched on. */
export function EnableAddressWhitelisting() {
  const [styles, { foreground, text2, up }] = useThemedStyles(createStyles);
  const { t } = useLocale();
  const { navigate } = useEnableWhitelistingNavigation();
  // A user without any swipe status counts as having no card, since the double negation turns
  // undefined into false.
  const hasCard = useAppSelector((state) => !!selectTovraUserSwipeStatus(state)?.approved);
  const openDetails = useOpenUrlInAppBrowser(environment.whitelistingHelpUrl);
  const { askForCode, isMailing } = useCodeRequest({
    mail: useEnableWhitelistCodeEmail(false),
    // With a mailed proof the user is told to look for the mail first; with any other kind the
    // page for typing the code opens directly.
    onConfirm: (isMailed) => navigate(isMailed ? 'EnableWhitelistCheckEmail' : 'EnableWhitelistEnterAuthCode'),
  });
  // Each string is both the React key and the last part of a translation key, so renaming one here
  // means renaming it in the translations under withdrawalAddresses too.
  const points = ['enableWhitelistBulletOne', 'enableWhitelistBulletTwo'];
  // Card holders get a second warning: the list has one entry without an approved card and two
  // with it.
  const warnings = ['disclaimerText', ...(hasCard ? ['disclaimerTextTovraCard'] : [])];
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('withdrawalAddresses.enableAddressWhitelisting')}
      subtext={t('withdrawalAddresses.limitWithdrawalsTo')}
      button={{ children: t('enable'), loading: isMailing, onPress: () => void askForCode() }}
      note={
        <>
          {warnings.map((warning) => (
            <VLText key={warning} textStyle="small" color={text2}>
              {t(`withdrawalAddresses.${warning}`)}
            </VLText>
          ))}
          <VLText role="link" textStyle="smallBold" color={foreground} onPress={openDetails}>
            {t('moreDetailsHere')}
          </VLText>
        </>
      }
    >
      {points.map((point) => (
        <View key={point} style={styles.point}>
          <View style={[styles.bullet, { backgroundColor: up }]} />
          <VLText textStyle="p" color={foreground} style={styles.text}>
            {t(`withdrawalAddresses.${point}`)}
          </VLText>
        </View>
      ))}
    </FormPage>
  );
}

/**
 * The colours are not needed here, but they come first in the signature, so the parameter has to
 * stay for small to be the second. Small screens get a side margin of 32 and others 40.
 */
const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    point: { flexDirection: 'row', gap: space[12], marginHorizontal: small ? 32 : 40 },
    // On the middle of the first line.
    bullet: { width: 6, height: 6, marginTop: 8, borderRadius: 3 },
    text: { flex: 1 },
  });
