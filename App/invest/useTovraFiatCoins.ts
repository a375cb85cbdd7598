/*
 * Gives the list of fiat coins for a picker, either everything supported or the part that can be
 * deposited. Mounting it with a signed-in session also asks the exchange which fiats wire deposits
 * accept, and the answer comes back through the store selector.
 */
import { useEffect } from 'react';
import { unasked } from '../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { selectIsTovraJp } from '../core/tovraUser/selectors.ts';
import { getWireSupportedDepositFiat } from '../deposit/wire/actions.ts';
import { selectWireSupportedDepositFiats } from '../deposit/wire/selectors.ts';
import { selectTovraSupportedFiatCurrencies } from './coins/selectors.ts';
import type { TovraCoin } from './coins/types.ts';
import { tovraJpAllowedFiat } from './markets/types.ts';

/** The currencies that the user's exchange deals in, or only those that he can deposit. */
export function useTovraFiatCoins(onlyDepositable = false): TovraCoin[] {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const isJapanese = useAppSelector(selectIsTovraJp);
  const depositable = useAppSelector(selectWireSupportedDepositFiats);
  const supported = useAppSelector(selectTovraSupportedFiatCurrencies);

  useEffect(() => {
    // Without a session nothing is asked. Another session asks anew, even if the caller wants the
    // full list.
    if (session !== null) dispatch(unasked(getWireSupportedDepositFiat()));
  }, [dispatch, session]);

  if (!onlyDepositable) return supported;
  // Japanese users get a fixed list, whatever the wire answer holds.
  const allowed = isJapanese ? tovraJpAllowedFiat : depositable;
  return supported.filter(({ id }) => allowed.includes(id));
}
