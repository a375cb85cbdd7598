/*
 * Tells a user whose identity check is at ACTION_NEEDED to contact support. The card keeps no
 * state of its own: it shows while the store holds that status and no dismissal. Its button
 * records the dismissal and leads on to a support ticket.
 */
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { selectDismissedKycActionNeeded } from '../../core/onboarding/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { KYCApplicationStatus } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useNavToOpenIdentityVerificationSupportTicket } from './useNavToOpenIdentityVerificationSupportTicket.ts';

/** Drawn by the Invest and Wallet tabs. Nothing but its button closes it while the exchange asks, and then for good. */
export function KycActionNeededModal() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  // Without a user the status is undefined, which equals no enum value, so the card stays hidden.
  const isNeeded = useAppSelector(
    (state) => selectTovraUser(state)?.kycApplicationStatus === KYCApplicationStatus.ACTION_NEEDED,
  );
  const isDismissed = useAppSelector(selectDismissedKycActionNeeded);
  const openTicket = useNavToOpenIdentityVerificationSupportTicket();

  const contactSupport = () => {
    // Nothing else here hides the card: without this key it would still be visible after the
    // ticket opens.
    dispatch(enableOnboardingKey('dismissedKycActionNeeded'));
    openTicket();
  };
  return (
    <PromptModal
      visible={isNeeded && !isDismissed}
      svg={<ErrorIcon />}
      titleText={t('actionNeeded')}
      subText={t('kyc.actionNeeded')}
      buttonText={t('contactSupport')}
      onButtonPress={contactSupport}
    />
  );
}
