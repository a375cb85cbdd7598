/*
 * Takes the user through a Jumio check and on to sending the result. Each round first reads the
 * status, and a pending answer brings the address of Jumio's page. Opening that page starts a
 * poll, which is how the outcome arrives, since the page itself reports nothing back here. Both
 * readings end in the same handler: success passes to useFinish, which tracks the steps after the
 * check, and failure opens a modal that offers the manual way or a new round.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { TovraAnalytics } from '../../core/analytics/AnalyticsLegacy.ts';
import { TovraEvent } from '../../core/analytics/events.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { JumioStatus } from '../../core/tovraUser/enums.ts';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { useOpenInAppBrowserCallback } from '../../shell/open/browser.ts';
import { CameraPermissionPromptModal } from '../../shell/open/CameraPermissionPromptModal.tsx';
import { useContactSupport } from '../../shell/open/useContactSupport.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { ProcessingPage } from '../../ui/pages/ProcessingPage.tsx';
import { VendorPageModal } from '../../ui/pages/VendorPageModal.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { getJumioStatus } from '../actions.ts';
import { usePoll } from '../usePoll.ts';
import { type Finish, useFinish } from './useFinish.ts';

interface Props {
  /** Opens the pages on which the user photographs documents by hand. A flow without them gives none. */
  navToManual?: () => void;
  onUpload: Finish;
  uploading: boolean;
  /** As for Stripe. */
  isRestBehind?: boolean;
}

/** Jumio looks at the user's documents and face, and the exchange tells how it went. */
export function JumioKycPage({ navToManual, onUpload, uploading, isRestBehind = false }: Props) {
  const { t, appLanguage } = useLocale();
  const { foreground, text2 } = useThemeColors();
  const dispatch = useAppDispatch();
  const openInBrowser = useOpenInAppBrowserCallback();
  /** How often the page has begun anew. */
  const [round, setRound] = useState(0);
  const [url, setUrl] = useState<string>();
  const [hasFailed, setHasFailed] = useState(false);
  const [isStarted, setIsStarted] = useState(false);
  // Kept apart from isStarted because success ends the polling but must leave the processing page
  // up.
  const [isPolling, setIsPolling] = useState(false);
  const [isOpen, show, hide] = useModalState();
  const [isErrorShown, showError, hideError] = useModalState();
  const [isPromptShown, showPrompt, hidePrompt] = useModalState();
  const { step, finish, onVerified } = useFinish('jumio', onUpload);

  const read = () => dispatch(getJumioStatus(appLanguage));
  // Pending changes nothing. Any status besides pending and success counts as a failure, so a
  // caller that may meet other values has to filter them first, as the poll does.
  const take = (status: JumioStatus) => {
    if (status === JumioStatus.PENDING) return;
    hide();
    setIsPolling(false);
    if (status === JumioStatus.SUCCESS) return onVerified();
    setHasFailed(true);
    setIsStarted(false);
    showError();
  };
  // An effect event sees the current step and language without making them dependencies, so a
  // change of language does not start another read.
  const begin = useEffectEvent(async (hasLeft: () => boolean) => {
    if (step !== 'check') return;
    const { error, payload } = await read();
    if (hasLeft()) return;
    // A request that failed is handled like a check that failed, so the user gets the error modal
    // and not a button that loads forever.
    if (error) return take(JumioStatus.ERROR);
    if (payload.result.status === JumioStatus.PENDING) setUrl(payload.result.url);
    take(payload.result.status);
  });
  // Each round reads once, in the language of that moment.
  useEffect(() => {
    // Belongs to one run of the effect. An answer that arrives after unmounting or after a newer
    // round began is dropped and cannot overwrite the newer state.
    let isOver = false;
    void begin(() => isOver);
    return () => {
      isOver = true;
    };
  }, [round]);
  // Whoever sends documents by hand is not verified behind their back. Who comes back waits on.
  const isFocused = useIsFocused();
  usePoll(isPolling && isFocused, 2000, read, ({ result: { status } }) => {
    // Another word does not end a check that is under way.
    if (status === JumioStatus.SUCCESS || status === JumioStatus.ERROR) take(status);
  });

  // Also runs from the retry link, where it opens the same address again. Closing the modal does
  // not stop the poll, so a check completed just before is still noticed.
  const start = () => {
    if (Platform.OS === 'ios') openInBrowser(url);
    else show();
    setIsPolling(true);
    setIsStarted(true);
    TovraAnalytics.trackEvent(TovraEvent.IDENTITY_VERIFICATION_STARTED, { vendor: 'jumio' });
  };
  const isVerified = step !== 'check';
  // The check has passed but the upload is not running, so the page shows itself idle and its link
  // calls finish, not start.
  const isUnsent = step === 'finish' && !uploading;
  // The order matters: once verified, the button sends and never opens a second check. After a
  // failure it leads to the manual pages. Outside iOS the camera prompt comes first and calls
  // start when done.
  const next = () => {
    if (isVerified) return finish();
    if (hasFailed) return navToManual?.();
    if (Platform.OS === 'ios') start();
    else showPrompt();
  };
  // Clearing the address and the failure puts the button back to loading until the new read
  // answers. The changed round is what triggers that read.
  const beginAnew = () => {
    hideError();
    setHasFailed(false);
    setIsStarted(false);
    setUrl(undefined);
    setRound(round + 1);
  };

  const link = (text: string, onPress: () => void) => (
    <VLText role="link" textStyle="pBold" color={foreground} onPress={onPress}>
      {text}
    </VLText>
  );
  // A running upload shows the processing page even if no check was started in this visit, as when
  // the first read already reports success.
  return (
    <View style={styles.all}>
      {isStarted || uploading ? (
        <ProcessingPage
          heading={t(uploading ? 'uploading' : isUnsent ? 'kyc.notSentYet' : 'kyc.processingDocuments')}
          text={t(uploading ? 'kyc.waitUntilUpload' : isUnsent ? 'kyc.restNotSent' : 'kyc.ifJumioCompleted')}
          isIdle={isUnsent}
          showBackArrow={isUnsent && isRestBehind}
        >
          {!uploading && step !== 'accepted' && (
            <VLText textStyle="p" color={text2} textAlign="center">
              {!isVerified && `${t('kyc.jumioExitBeforeCompleting')} `}
              {link(t('retry'), isVerified ? finish : start)}
              {navToManual && ` ${t('or')} `}
              {navToManual && link(t('kyc.skipJumio'), navToManual)}
            </VLText>
          )}
        </ProcessingPage>
      ) : (
        <FormPage
          header={{ showBackArrow: isUnsent && isRestBehind }}
          heading={t('governmentIssuedId')}
          subtext={t('kyc.needProofOfYou')}
          note={
            <VLText textStyle="p" color={text2}>
              {t('kyc.jumioToProcessDocsFaster')}
            </VLText>
          }
          button={{
            loading: !url && !hasFailed && !isVerified,
            loadingText: t('loading...'),
            onPress: next,
            children: t('form.next'),
          }}
        />
      )}
      <VendorPageModal url={isOpen ? url : undefined} title={t('idVerification')} dismiss={hide} isFilming />
      <CameraPermissionPromptModal visible={isPromptShown} dismiss={hidePrompt} onComplete={start} />
      <JumioErrorModal
        visible={isErrorShown}
        onRetry={beginAnew}
        onManual={
          navToManual &&
          (() => {
            // The modal's visibility is state of this page, so if the page stays mounted
            // underneath, the modal would still be open on return.
            hideError();
            navToManual();
          })
        }
      />
    </View>
  );
}

/**
 * Whether onManual is given decides the text, the button and the support link together; onRetry is
 * used only without it.
 */
interface ErrorProps {
  visible: boolean;
  onRetry: () => void;
  onManual?: () => void;
}

/** Where documents can be sent by hand, that is the way on. Elsewhere only another try is, or somebody who helps. */
function JumioErrorModal({ visible, onRetry, onManual }: ErrorProps) {
  const { t } = useLocale();
  const contactSupport = useContactSupport('[KYC] Error', { category: 'IDENTITY_VERIFICATION' });
  return (
    <PromptModal
      visible={visible}
      svg={<ErrorIcon />}
      titleText={t('somethingWentWrong')}
      subText={t(onManual ? 'pleaseContinueToUploadYourDocumentsManually' : 'cards.pleaseTryAgainOrContactSupport')}
      buttonText={t(onManual ? 'form.ok' : 'retry')}
      onButtonPress={onManual ?? onRetry}
      textOptionText={t('contactSupport')}
      onTextOptionPress={onManual ? undefined : contactSupport}
    />
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
