import { quietly } from '../core/requests/exchange.ts';
import type { Settled } from '../core/requests/outcome.ts';
import type { RequestAction } from '../core/requests/types.ts';
import { useAppDispatch } from '../core/store/hooks.ts';
import { getLoginStatus } from '../core/tovraUser/actions.ts';
import { showFailure } from '../ui/banners/showFailure.ts';
import { useDecisiveRequest } from '../ui/utils/useDecisiveRequest.ts';
import { getSubject, type Leaving, watchLeaving } from './doubt.ts';
import { leaveSendRoad } from './send/leaveSendRoad.ts';

/** [sends something out, once, and tells when it is refused; whether that is under way]. */
export function usePayOut() {
  const dispatch = useAppDispatch();
  const { send, isSending } = useDecisiveRequest();
  const payOut = async (request: RequestAction, leaving: Leaving): Promise<Settled<unknown>> => {
    const settled = await send(request, {
      subject: getSubject(leaving),
      watch: () => dispatch(watchLeaving(leaving)),
      close: leaveSendRoad,
    });
    if (settled.outcome === 'refused' && settled.result?.error) {
      showFailure(settled.result);
      // A withdrawal password or another second factor may have come on another phone: the next try asks for it.
      void dispatch(quietly(getLoginStatus()));
    }
    return settled;
  };
  return [payOut, isSending] as const;
}
