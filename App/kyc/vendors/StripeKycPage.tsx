/*
 * Takes the user through Stripe's identity check and then sends the rest of the application. A
 * session is created as the page mounts, and the button opens its address in a web page inside the
 * app. Word of success can come from the session itself, from polling the exchange, or from the
 * address the web page reaches; all three end in `succeed`, which hands over to `useFinish`. From
 * then on `step` is no longer 'check', and the processing page takes the place of the form. A
 * failure drops the session, so that another attempt needs a new one.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { TovraAnalytics } from '../../core/analytics/AnalyticsLegacy.ts';
import { TovraEvent } from '../../core/analytics/events.ts';
import { environment } from '../../core/environment.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { CameraPermissionPromptModal } from '../../shell/open/CameraPermissionPromptModal.tsx';
import { useContactSupport } from '../../shell/open/useContactSupport.ts';
import { ScreenHeader } from '../../ui/headers/ScreenHeader.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { PromptModalTextButton } from '../../ui/modals/PromptModalTextButton.tsx';
import { FormPage } from '../../ui/pages/FormPage.tsx';
import { ProcessingPage } from '../../ui/pages/ProcessingPage.tsx';
import { VendorPage } from '../../ui/pages/VendorPage.tsx';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { VLText } from '../../ui/text/VLText.tsx';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { useDebouncedCallback } from '../../ui/utils/useDebouncedCallback.ts';
import { useModalState } from '../../ui/utils/useModalState.ts';
import { createStripeSession, getStripeStatus } from '../actions.ts';
import { usePoll } from '../usePoll.ts';
import { findStripeEnd, isSameSite, originOf } from './addresses.ts';
import { type Finish, useFinish } from './useFinish.ts';

/** `url` is where the check takes place, and `return_url` where the vendor sends whoever leaves it. */
interface StripeSession {
  /**
   * Without it there is nothing to open, and `start` takes the check as completed.
   */
  url?: string;
  return_url?: string;
  /**
   * Only 'verified' makes a difference here: it skips the web page altogether.
   */
  status?: string;
}

interface Props {
  /**
   * Has to resolve to true for `step` to become 'accepted'; otherwise the page stays at 'finish'
   * and offers a retry.
   */
  uploadAndNav: Finish;
  uploading: boolean;
  /** Taken like the other vendor's. Nothing here leads to documents by hand. */
  navToManual?: () => void;
  /** The rest can be mended on the pages before, and is sent from there: nobody is checked twice. */
  isRestBehind?: boolean;
}

/** Stripe looks at the user's documents and face, and the exchange tells how it went. */
export function StripeKycPage({ uploadAndNav, uploading, isRestBehind = false }: Props) {
  const { t } = useLocale();
  const { color7, text2 } = useThemeColors();
  const dispatch = useAppDispatch();
  /** None after a failure: each one counts for one attempt. */
  const [session, setSession] = useState<StripeSession>();
  // True from the first render, because creation begins on mount: the button shows that it is
  // loading instead of taking a press too early.
  const [isCreating, setIsCreating] = useState(true);
  // Runs from `start` until `close`, so it also goes on while the page waits with no web page
  // open.
  const [isPolling, setIsPolling] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const [problem, setProblem] = useState<'failed' | 'completed'>();
  // Swaps the note under the form for the one about support. Nothing sets it back, so it outlasts
  // the dismissed modal and later attempts.
  const [hasIssue, setHasIssue] = useState(false);
  /** The vendor has nothing more to ask, and the exchange has yet to say yes. */
  const [isCompleted, setIsCompleted] = useState(false);
  const [isPromptShown, showPrompt, hidePrompt] = useModalState();
  const { step, finish, onVerified } = useFinish('stripe', uploadAndNav);

  // Leaves the session in place: after a cancelled check the next press opens the same one again.
  const close = () => {
    setIsOpen(false);
    setIsPolling(false);
  };
  // Clearing the session makes the next press create another, and clearing `isCompleted` unlocks
  // the button for it.
  const fail = () => {
    close();
    setSession(undefined);
    setIsCompleted(false);
    setHasIssue(true);
    setProblem('failed');
  };
  // Can run twice for one check, as the poll and the web page both report success. `onVerified`
  // ignores the second call.
  const succeed = () => {
    close();
    setProblem(undefined);
    onVerified();
  };

  const create = async () => {
    setIsCreating(true);
    const result = await dispatch(createStripeSession());
    setIsCreating(false);
    if (result.error) {
      fail();
      return undefined;
    }
    setSession(result.payload.result);
    // Handed back as well as stored, since `verify` still holds the `session` of the render it was
    // made in and would not see the new one.
    return result.payload.result;
  };
  // Whoever was verified before starts at 'finish', and needs no session.
  const open = useEffectEvent(() => {
    if (step === 'check') void create();
  });
  useEffect(() => open(), []);

  usePoll(
    isPolling,
    500,
    () => dispatch(getStripeStatus()),
    ({ result }) => {
      // Other results change nothing, and the polling goes on.
      if (result === 'failure') fail();
      else if (result === 'success') succeed();
    },
  );

  // Polling is switched on first, so that `succeed` can switch it off again through `close`. In
  // the opposite order it would keep running after a session that is already verified.
  const start = ({ url, status }: StripeSession) => {
    setIsPolling(true);
    if (status === 'verified') return succeed();
    if (url) return setIsOpen(true);
    // No address and no yes: the button is locked while the poll waits for the exchange. A
    // 'failure' from there unlocks it through `fail`.
    setIsCompleted(true);
    setHasIssue(true);
    setProblem('completed');
  };
  const verify = useDebouncedCallback(async () => {
    TovraAnalytics.trackEvent(TovraEvent.IDENTITY_VERIFICATION_STARTED, { vendor: 'stripe' });
    // Reuses the session made on mount or left by a cancelled check. After a failure there is
    // none, and one is created on the spot.
    const current = session ?? (await create());
    // `fail` has already run within `create` and shows the modal.
    if (!current) return;
    // Elsewhere the camera prompt comes first, and its `onComplete` calls `start` with the session
    // from state.
    if (Platform.OS === 'ios') start(current);
    else showPrompt();
  });

  // An origin ends without a slash or path, which `findStripeEnd` relies on when it appends
  // "/success".
  const site = environment.stripeIdentityUrl || originOf(session?.url ?? '') || '';
  // The vendor has said yes, but the exchange has not accepted the rest and no upload is under
  // way. The processing page then stands idle and offers `finish` again.
  const isUnsent = step === 'finish' && !uploading;
  return (
    <View style={styles.all}>
      {isOpen && session?.url ? (
        <SafeAreaScreen>
          <ScreenHeader title={t('idVerification')} showBackArrow={false} showDismiss />
          <VendorPage
            url={session.url}
            isFilming
            isOwn={(address) => isSameSite(address, site)}
            findEnd={(address) => findStripeEnd(address, site, session.return_url)}
            onEnd={(end) => {
              if (end === 'finished') return succeed();
              // Cancelled: polling stops too, until the next press starts it again.
              close();
              setHasIssue(true);
            }}
          />
        </SafeAreaScreen>
      ) : step !== 'check' ? (
        <ProcessingPage
          heading={t(uploading ? 'uploading' : isUnsent ? 'kyc.notSentYet' : 'kyc.processingDocuments')}
          text={t(uploading ? 'kyc.stripeWaitUntilUpload' : isUnsent ? 'kyc.restNotSent' : 'kyc.ifStripeCompleted')}
          isIdle={isUnsent}
          showBackArrow={isUnsent && isRestBehind}
        >
          {isUnsent && <PromptModalTextButton text={t('retry')} onPress={finish} />}
        </ProcessingPage>
      ) : (
        <FormPage
          header={{ showBackArrow: false }}
          heading={t('governmentIssuedId')}
          subtext={t('kyc.needProofOfYou')}
          note={
            <VLText textStyle="p" color={hasIssue ? color7 : text2}>
              {t(hasIssue ? 'kyc.issuePleaseContactSupportOrWait' : 'kyc.stripeWeWillUseStripeOnNextScreen')}
            </VLText>
          }
          button={{
            variant: isCompleted ? 'flat' : 'primary',
            disabled: isCompleted,
            loading: isCreating,
            loadingText: t('loading...'),
            onPress: verify,
            children: t('kyc.verifyIdentity'),
          }}
        />
      )}
      <CameraPermissionPromptModal
        visible={isPromptShown}
        dismiss={hidePrompt}
        onComplete={() => session && start(session)}
      />
      <StripeErrorModal problem={problem} onPress={() => setProblem(undefined)} />
    </View>
  );
}

interface ErrorProps {
  /**
   * The modal is visible as long as this is set.
   */
  problem?: 'failed' | 'completed';
  onPress: () => void;
}

function StripeErrorModal({ problem, onPress }: ErrorProps) {
  const { t } = useLocale();
  const contactSupport = useContactSupport('Issue with Stripe KYC Encountered', { category: 'IDENTITY_VERIFICATION' });
  const isCompleted = problem === 'completed';
  return (
    <PromptModal
      visible={problem !== undefined}
      svg={<ErrorIcon />}
      titleText={t(isCompleted ? 'alreadyCompleted' : 'somethingWentWrong')}
      subText={t(isCompleted ? 'kyc.youHaveAlreadyCompletedStripePleaseWait' : 'kyc.issuePleaseContactSupportOrWait')}
      buttonText={t('form.ok')}
      onButtonPress={onPress}
      textOptionText={t('contactSupport')}
      onTextOptionPress={() => {
        // Asking for support dismisses the modal too, just as the OK button does.
        contactSupport();
        onPress();
      }}
    />
  );
}

const styles = StyleSheet.create({ all: { flex: 1 } });
