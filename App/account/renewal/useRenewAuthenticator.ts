import { CommonActions } from '@react-navigation/native';
import { quietly } from '../../core/requests/exchange.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { getLoginStatus, setMFATotp } from '../../core/tovraUser/actions.ts';
import { selectTovraUserNeedsMFAReset } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useAuthenticatorNavigation } from './pages.ts';

/** Puts the new key in the place of the old one. `showDone` leaves no way back to the codes. */
export function useRenewAuthenticator() {
  const { dispatch, getState } = useAppStore();
  const navigation = useAuthenticatorNavigation();
  const { send, isSending } = useDecisiveRequest();
  const [seed = ''] = useForm<string | undefined>('seed');

  /**
   * The exchange no longer asks for what has been done. Of a session that has ended it asks nothing either, and the change
   * may have ended it: whoever believed the refusal would delete the only key that works.
   */
  const watchChange = () => {
    const wasDue = selectTovraUserNeedsMFAReset(getState());
    return async () => {
      const status = await dispatch(quietly(getLoginStatus()));
      if (status.error || !status.payload.result.loggedIn) return 'unknown';
      return wasDue ? !status.payload.result.needsMfaReset : 'unknown';
    };
  };
  const renew = async (codes: { code: string; existingCode: string }) => {
    const request = setMFATotp({ ...codes, seed });
    const settled = await send(request, { subject: { kind: 'change' }, watch: watchChange });
    // As long as the phone believes that a new key is due, it asks for the next one.
    if (settled.outcome === 'accepted') void dispatch(quietly(getLoginStatus()));
    return settled;
  };
  const showDone = () => navigation.dispatch(CommonActions.reset({ routes: [{ name: 'AuthenticatorResetComplete' }] }));
  return { renew, isRenewing: isSending, showDone };
}
