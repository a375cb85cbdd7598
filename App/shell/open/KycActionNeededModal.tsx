import { useState } from 'react';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { selectDismissedKycActionNeeded } from '../../core/onboarding/selectors.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { KYCApplicationStatus } from '../../core/tovraUser/enums.ts';
import { selectTovraUser } from '../../core/tovraUser/selectors.ts';
import { ErrorIcon } from '../../images/ErrorIcon.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { PromptModal } from '../../ui/modals/PromptModal.tsx';
import { useNavToOpenIdentityVerificationSupportTicket } from './useNavToOpenIdentityVerificationSupportTicket.ts';

/** Drawn by the Invest and Wallet tabs. Once shown it stays until its button was used, and never comes back. */
export function KycActionNeededModal() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const isNeeded = useAppSelector(
    (state) => selectTovraUser(state)?.kycApplicationStatus === KYCApplicationStatus.ACTION_NEEDED,
  );
  const isDismissed = useAppSelector(selectDismissedKycActionNeeded);
  const [visible, setVisible] = useState(false);
  const openTicket = useNavToOpenIdentityVerificationSupportTicket();
  if (isNeeded && !isDismissed && !visible) setVisible(true);

  const contactSupport = () => {
    dispatch(enableOnboardingKey('dismissedKycActionNeeded'));
    openTicket();
  };
  return (
    <PromptModal
      visible={visible && !isDismissed}
      svg={<ErrorIcon />}
      titleText={t('actionNeeded')}
      subText={t('kyc.actionNeeded')}
      buttonText={t('contactSupport')}
      onButtonPress={contactSupport}
    />
  );
}
