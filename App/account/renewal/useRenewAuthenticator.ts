import { CommonActions } from '@react-navigation/native';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getLoginStatus, setMFATotp } from '../../core/tovraUser/actions.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useAuthenticatorNavigation } from './pages.ts';

/** Puts the new key in the place of the old one. `showDone` leaves no way back to the codes. */
export function useRenewAuthenticator() {
  const dispatch = useAppDispatch();
  const navigation = useAuthenticatorNavigation();
  const { send, isSending } = useDecisiveRequest();
  const [seed = ''] = useForm<string | undefined>('seed');

  /**
   * Where the answer was lost: the exchange no longer asks for what has been done. Of a session that has ended it asks
   * nothing either, and whoever believed that would delete the only key that works.
   */
  const wasCarriedOut = async () => {
    const status = await dispatch(getLoginStatus());
    return !status.error && status.payload.result.loggedIn && !status.payload.result.needsMfaReset;
  };
  const renew = async (codes: { code: string; existingCode: string }) => {
    const request = setMFATotp({ ...codes, seed });
    const { outcome } = await send(request, { subject: { kind: 'change' }, ask: wasCarriedOut });
    // As long as the phone believes that a new key is due, it asks for the next one.
    if (outcome === 'accepted') void dispatch(getLoginStatus());
    return outcome;
  };
  const showDone = () => navigation.dispatch(CommonActions.reset({ routes: [{ name: 'AuthenticatorResetComplete' }] }));
  return { renew, isRenewing: isSending, showDone };
}
