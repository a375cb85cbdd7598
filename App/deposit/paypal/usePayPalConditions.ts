import { useAppDispatch } from '../../core/store/hooks.ts';
import { getPayPalFeeParams, getPayPalLimits } from '../../wallet/rails/paypal.ts';
import { useLoad } from '../useLoad.ts';
import { estimateFee } from './order.ts';

/** How much a day allows, and what is left. */
export function usePayPalLimits() {
  const dispatch = useAppDispatch();
  return useLoad(() => dispatch(getPayPalLimits())).answer?.result;
}

/** What PayPal keeps of an amount. */
export function usePayPalFees(fiat: string, amount: number) {
  const dispatch = useAppDispatch();
  const { answer } = useLoad(() => dispatch(getPayPalFeeParams()));
  return estimateFee(amount, fiat, answer?.result ?? {});
}
