import { ConfirmationPage } from '../../ui/pages/ConfirmationPage.tsx';
import { Level1SubmittedPage } from '../Level1SubmittedPage.tsx';
import { useUsKycNavigation } from './pages.ts';

export function Level1Submitted() {
  const { navigate } = useUsKycNavigation();
  return <Level1SubmittedPage onLevel2={() => navigate('SocialSecurityNumberForm')} />;
}

export const Level2Submitted = () => (
  <ConfirmationPage
    textTranslationKey="wereVerifyingNow"
    subtextTranslationKey="youWillBeNotifiedAfterCompletedVerificationProcess"
  />
);

export const Level2SubmittedSuccess = () => (
  <ConfirmationPage textTranslationKey="kyc.youAreApproved" subtextTranslationKey="kyc.yourIdentityHasBeenConfirmed" />
);
