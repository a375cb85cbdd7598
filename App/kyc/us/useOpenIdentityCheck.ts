import { useShouldShowAttestationForm } from '../useShouldShowAttestationForm.ts';
import { useUsKycStack } from './pages.ts';

/** Leads to the vendor's check, past the attestation where that is asked for. */
export function useOpenIdentityCheck() {
  const { open } = useUsKycStack();
  const needsAttestation = useShouldShowAttestationForm();
  return () => (needsAttestation ? open('UserAttestationForm', { uploadOnFinish: false }) : open('StripeCheck'));
}
