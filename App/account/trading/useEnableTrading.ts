import { enableTrading, getUser } from '../../core/auth/actions.ts';
import { quietly } from '../../core/requests/exchange.ts';
import { refreshTovraToken } from '../../core/requests/tokenRefresh.ts';
import type { RequestAction } from '../../core/requests/types.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { updateRegion } from '../../core/tovraUser/actions.ts';
import { selectIsUserTradingEnabled, selectTovraAccessToken } from '../../core/tovraUser/selectors.ts';
import { useForm } from '../../ui/form/useForm.ts';
import { useDismiss } from '../../ui/utils/DismissContext.ts';
import { useDecisiveRequest } from '../../ui/utils/useDecisiveRequest.ts';
import { selectTradingRegion } from '../readiness.ts';
import { selectPageOnceEnabled } from './nextPage.ts';
import { type TradingForm, useTradingNavigation } from './pages.ts';

/** Opens the account on the exchange, once: a second one would lie on the platform that was chosen by then. */
export function useEnableTrading() {
  const { dispatch, getState } = useAppStore();
  const { navigate } = useTradingNavigation();
  const dismiss = useDismiss();
  const { send, isSending } = useDecisiveRequest();
  const [{ attribution, region }, , replace] = useForm<TradingForm & Record<string, unknown>>();

  /** The failure of a read: nobody can tell. */
  const isEnabled = async (see = <Read extends RequestAction>(read: Read) => read) => {
    if (!selectIsUserTradingEnabled(getState())) {
      const user = await dispatch(see(getUser()));
      if (user.error) return user;
    }
    if (!selectIsUserTradingEnabled(getState())) return false;
    if (selectTovraAccessToken(getState())) return true;
    const token = await dispatch(see(refreshTovraToken()));
    return token.error ? token : true;
  };
  const goOn = (form: TradingForm) => {
    const page = selectPageOnceEnabled(getState(), form);
    if (page) navigate(page);
    else dismiss?.(true);
  };
  const enable = async () => {
    const isDone = await isEnabled();
    // Of that the user has heard.
    if (typeof isDone === 'object') return;
    if (isDone) {
      const own = selectTradingRegion(getState());
      dispatch(updateRegion(own));
      replace({ region: own });
      return goOn({ attribution, region: own });
    }
    const { outcome } = await send(enableTrading(region), {
      subject: { kind: 'change' },
      watch: () => () => isEnabled(quietly),
    });
    if (outcome === 'accepted') goOn({ attribution, region });
  };
  return { enable, isSending };
}
