import { quietly } from '../../core/requests/exchange.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import type { LoginStatus } from '../../core/tovraUser/types.ts';
import { readLoginStatus, watchLoginStatus } from '../../core/tovraUser/watchLoginStatus.ts';
import { getUserKycFields } from '../../kyc/actions.ts';
import { showVLSuccessBanner } from '../../ui/banners/banner.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { useReadAhead } from '../../ui/utils/useReadAhead.ts';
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
  const before = useReadAhead(readLoginStatus);
  const leave = useLeaveWithdrawalPassword();

  /**
   * Whether the exchange has done it, after silence, or a refusal: phones send a request again when its connection
   * breaks, and the second one comes too late. What was so before proves nothing: a mailed link may be another person's.
   */
  const watch = (isSet: boolean) => () => {
    const isSo = ({ user }: LoginStatus) => !!user?.requireWithdrawalPassword === isSet;
    return dispatch(
      watchLoginStatus((now, then, heard) => {
        if (isSo(then) || !isSo(now)) return false;
        // A password that is there, but was refused, may have been set on another phone.
        return heard === 'refused' && isSet ? 'unknown' : true;
      }, before),
    );
  };
  const change = async (request: RequestAction, { isSetAfter, doneText, goOn = leave }: Change): Promise<boolean> => {
    const { outcome, result } = await send(request, {
      subject: { kind: 'change' },
      watch: isSetAfter === undefined ? undefined : watch(isSetAfter),
      close: leave,
    });
    if (outcome === 'refused' && result?.error) showFailure(result);
    if (outcome !== 'accepted') return outcome === 'refused';
    showVLSuccessBanner(t(doneText));
    void dispatch(quietly(getLoginStatus()));
    void dispatch(quietly(getUserKycFields()));
    goOn();
    return false;
  };
  return { change, isChanging: isSending };
}
