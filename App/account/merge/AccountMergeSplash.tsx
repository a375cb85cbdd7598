/*
 * Leads through a merge in one form page. On mounting it has the account identified, with a
 * spinner while `isChecking` holds; after that `reason` decides between an error with the way to
 * support and the steps with Continue. Continue sends the merge through `useDecisiveRequest`,
 * together with a comparison of the login status before and after. An accepted merge starts the
 * sign-out and hands both names to `onMerged`; a refused one fills `reason`, which turns the same
 * button into the one for support.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { identifyMergeUser, mergeVLUserWithTovraTenant } from '../../core/accountMerge/actions.ts';
import { environment } from '../../core/environment.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { compare } from '../../core/requests/outcome.ts';
import type { ResultAction } from '../../core/requests/types.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { useContactSupport } from '../../shell/open/useContactSupport.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { VLErrorText } from '../../ui/text/VLErrorText.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import type { ThemeColors } from '../../ui/theme/palettes.ts';
import { space } from '../../ui/theme/space.ts';
import { useThemedStyles } from '../../ui/theme/useThemedStyles.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useClosesWithPerson } from '../../ui/utils/useClosesWithPerson.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { combinedLogout } from '../useCombinedLogout.ts';

const steps = [1, 2, 3, 4, 5].map((number) => `accountMerge.verificaitonStep${number}`);

/** What the exchange says against it. Without an answer there is nothing that the support could help with. */
const getReason = (answer: ResultAction) =>
  (answer.error && answer.payload.name === 'ApiError' && answer.payload.response.error) || '';

interface Props {
  /** With the names as they were: signing out forgets the platform. */
  onMerged: (names: { website: string; exchange: string }) => void;
}

/** Says how to prove on the web site whose account this is, and merges it then. */
export function AccountMergeSplash({ onMerged }: Props) {
  const { t } = useLocale();
  const [styles, { foreground, text2, up }] = useThemedStyles(createStyles);
  const { dispatch } = useAppStore();
  const dismiss = useDismiss();
  const region = useAppSelector(selectTovraRegion);
  const website = environment.tovraSites[region].name;
  // Starts as true, so that the button is disabled from the first render until the identification
  // has been answered.
  const [isChecking, setIsChecking] = useState(true);
  const [reason, setReason] = useState('');
  const { send, isSending } = useDecisiveRequest();
  // Whoever comes next must not merge this account. The next page is for somebody who has been signed out.
  useClosesWithPerson('exchange');
  const contactSupport = useContactSupport('Account Merge Error', { errorInfo: reason });

  // As an effect event it needs no place in the dependencies, so the effect below can keep an
  // empty list and ask when the page mounts, not again whenever a value changes.
  const identify = useEffectEvent(async () => {
    const text = getReason(await dispatch(identifyMergeUser()));
    // A match that is already in progress is no obstacle: `reason` stays empty, and the user gets
    // the steps and Continue. Other texts block the merge.
    if (!text.includes('Match already in progress')) setReason(text);
    setIsChecking(false);
  });
  useEffect(() => void identify(), []);

  const readStatus = async () => {
    const status = await dispatch(quietly(getLoginStatus()));
    // A failed read is passed on whole, a good one as the bare login status, which is what the
    // comparison below takes apart.
    return status.error ? status : status.payload.result;
  };
  const watchMerge = compare(readStatus, (now, before) => {
    if (!before.loggedIn) return 'signedOut';
    // The merge may have ended the session.
    if (!now.loggedIn) return 'unknown';
    // The merge counts as done when the flag was set before and is gone now: true then false gives
    // true. An account that never had the flag gives false, as does one that still has it.
    return !!before.user?.vellarinMigrationNeeded && !now.user?.vellarinMigrationNeeded;
  });
  const merge = async () => {
    const { outcome, result } = await send(mergeVLUserWithTovraTenant(), {
      subject: { kind: 'change' },
      watch: watchMerge,
    });
    // An answer that is not an `ApiError` gives an empty reason, so the steps stay on the page and
    // Continue can be pressed again.
    if (outcome === 'refused' && result) return setReason(getReason(result));
    if (outcome !== 'accepted') return;
    // Not awaited, so the next page need not wait for the sign-out. `website` and `region` are
    // constants of this render, hence the names below stay right even if the store forgets the
    // platform at once.
    void dispatch(combinedLogout());
    onMerged({ website, exchange: region === TOVRA_REGIONS.TOVRA_US ? 'Tovra US' : 'Tovra' });
  };
  const askForHelp = () => {
    dismiss?.(true);
    contactSupport();
  };
  return (
    <FormPage
      header={{ showBackArrow: false }}
      heading={t('Merge with {{ website }}', { website })}
      subtext={t('Enable website usage and share the same authentication across app and website')}
      button={{
        children: t(reason ? 'contactSupport' : 'continue'),
        disabled: isChecking,
        loading: isSending,
        // Must follow the same condition as the label above, or the button would do something
        // other than it says.
        onPress: () => (reason ? askForHelp() : void merge()),
      }}
    >
      {isChecking ? (
        <View style={styles.waiting}>
          <ActivityIndicator size="large" color={foreground} />
          <VLText textStyle="p" color={text2}>
            {t('accountMerge.checkingStatus')}
          </VLText>
        </View>
      ) : reason ? (
        <View style={styles.texts}>
          <VLErrorText error textStyle="p">
            {t('accountMerge.anErrorOccurredWhileVerifyingYourWebsiteAccountPleaseContactSupport', { url: website })}
          </VLErrorText>
          <VLErrorText error={reason} textStyle="p" />
        </View>
      ) : (
        <View style={styles.texts}>
          {steps.map((step) => (
            <View key={step} style={styles.step}>
              <VLText textStyle="pBold" color={up}>
                •
              </VLText>
              <VLText textStyle="p" color={foreground} style={styles.stepText}>
                {t(step, { url: website })}
              </VLText>
            </View>
          ))}
        </View>
      )}
    </FormPage>
  );
}

const createStyles = (_colors: ThemeColors, small: boolean) =>
  StyleSheet.create({
    waiting: { alignItems: 'center', gap: space[16], marginTop: space[32] },
    texts: { gap: space[12], marginHorizontal: small ? 32 : 40 },
    step: { flexDirection: 'row', gap: space[12] },
    stepText: { flex: 1 },
  });
