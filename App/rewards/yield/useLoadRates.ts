import { useEffect } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getYieldRates } from './actions.ts';
import { selectRateTiers } from './selectors.ts';

/** For offers outside the Invest and Wallet tabs, which load the rates: whoever has not been there is promised 0 %. */
export function useLoadRates() {
  const dispatch = useAppDispatch();
  const areKnown = useAppSelector(selectRateTiers).length > 0;
  useEffect(() => {
    if (!areKnown) dispatch(unasked(getYieldRates()));
  }, [areKnown, dispatch]);
}
