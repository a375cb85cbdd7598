/*
 * Hands the identity check to Stripe or to Jumio, depending on the user, and gives both the same
 * two ways out: the manual photo pages, or the end of the check. At the end the level 2 data are
 * uploaded from here, unless an attestation is still due; then the attestation form comes next and
 * does the upload itself.
 */
import { useEffect } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { getUserKycFields } from '../actions.ts';
import { useShouldShowAttestationForm } from '../useShouldShowAttestationForm.ts';
import { JumioKycPage } from '../vendors/JumioKycPage.tsx';
import { StripeKycPage } from '../vendors/StripeKycPage.tsx';
import { useStripeEnabledForUser } from './identityVendor.ts';
import { useIntlKycNavigation } from './pages.ts';
import { useUploadIntlKycLevel2 } from './useUploadIntlKycLevel2.ts';

export function IntlIdVerification() {
  const dispatch = useAppDispatch();
  const { navigate } = useIntlKycNavigation();
  const usesStripe = useStripeEnabledForUser();
  const needsAttestation = useShouldShowAttestationForm();
  const [upload, uploading] = useUploadIntlKycLevel2();
  useEffect(() => {
    dispatch(getLoginStatus());
    dispatch(getUserKycFields());
  }, [dispatch]);

  const finish = async () => {
    if (!needsAttestation) return upload();
    navigate('IntlUserAttestationForm');
    // Nothing has been uploaded on this path, so the result must not read as a success.
    return false;
  };
  const navToManual = () => navigate('IntlVerifyIdentity');
  return usesStripe ? (
    <StripeKycPage isRestBehind navToManual={navToManual} uploadAndNav={finish} uploading={uploading} />
  ) : (
    <JumioKycPage isRestBehind navToManual={navToManual} onUpload={finish} uploading={uploading} />
  );
}
