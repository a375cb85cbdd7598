import { useEffect, useEffectEvent, useState } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getPayPalFeeParams, getPayPalLimits, type PayPalLimits } from '../../wallet/rails/paypal.ts';
import { useLoad } from '../useLoad.ts';
import { estimateFee } from './order.ts';

/** How much a day allows, and what is left, as last told; and what asks for it once more. */
export function usePayPalLimits() {
  const dispatch = useAppDispatch();
  const [limits, setLimits] = useState<PayPalLimits>();
  const read = async (request = getPayPalLimits()) => {
    const answer = await dispatch(request);
    const told = answer.error ? undefined : answer.payload.result;
    if (told) setLimits(told);
    return told ?? limits;
  };
  const begin = useEffectEvent(read);
  useEffect(() => void begin(), []);
  return [limits, read] as const;
}

/** What PayPal keeps of an amount. */
export function usePayPalFees(fiat: string, amount: number) {
  const dispatch = useAppDispatch();
  const { answer } = useLoad(() => dispatch(getPayPalFeeParams()));
  return estimateFee(amount, fiat, answer?.result ?? {});
}
