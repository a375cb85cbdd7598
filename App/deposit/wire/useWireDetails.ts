import { useEffect, useState } from 'react';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getWireInstructions } from './actions.ts';
import { type DepositWireForm, readDetails, type WireDetails } from './form.ts';
import { selectWireInstructionsById } from './selectors.ts';

/**
 * Where the money has to go, asked once more when the page opens, and whenever the app comes back to the front: an account
 * may have been closed meanwhile. Nothing once the method is gone.
 */
export function useWireDetails({ assetSymbol, methodName, instructions }: DepositWireForm): WireDetails | undefined {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  const known = useAppSelector((state) => selectWireInstructionsById(state)(assetSymbol));
  const [isRenewed, setIsRenewed] = useState(false);
  const [shown, setShown] = useState(instructions);
  // Who signs out takes the exchange's answers along. What was read last stays until the flow has closed.
  if (isRenewed && known && known !== shown) setShown(known);

  useEffect(() => {
    if (session === null) return;
    dispatch(getWireInstructions(assetSymbol)).then(({ error }) => {
      if (!error) setIsRenewed(true);
    });
  }, [dispatch, assetSymbol, session]);
  return readDetails(shown, methodName);
}
