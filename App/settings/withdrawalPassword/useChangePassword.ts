import type { RequestAction } from '../../core/requests/types.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { getUserKycFields } from '../../kyc/actions.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useLeaveWithdrawalPassword } from './pages.ts';

interface Change {
  /** Whether there is a password afterwards. Left out where there was one before, too: then no read can tell. */
  isSetAfter?: boolean;
  /** The key of what is said once it is done. */
  doneText: string;
  /** Where it leads then. Back to the settings, unless told. */
  goOn?: () => void;
}

/** Sets, changes or removes the withdrawal password. True when the exchange has said no: why stands in its banner. */
export function useChangePassword() {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const { send, isSending } = useDecisiveRequest();
  const leave = useLeaveWithdrawalPassword();

  const isNow = async (isSet: boolean) => {
    const status = await dispatch(getLoginStatus());
    const user = status.error ? undefined : status.payload.result.user;
    return user && !!user.requireWithdrawalPassword === isSet;
  };
  const change = async (request: RequestAction, { isSetAfter, doneText, goOn = leave }: Change): Promise<boolean> => {
    const ask = isSetAfter === undefined ? undefined : () => isNow(isSetAfter);
    const { outcome } = await send(request, { subject: { kind: 'change' }, ask, close: leave });
    if (outcome !== 'accepted') return outcome === 'refused';
    showVLSuccessBanner(t(doneText));
    void dispatch(getLoginStatus());
    void dispatch(getUserKycFields());
    goOn();
    return false;
  };
  return { change, isChanging: isSending };
}
