import { useState } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { getDepositLimits } from '../../wallet/wallets/actions.ts';
import type { DepositLimitsRecord } from '../../wallet/wallets/records.ts';
import { selectDepositLimits } from '../../wallet/wallets/selectors.ts';
import type { DepositLimit } from './limits.ts';

/** The most that can be deposited now, for a page that asks how much. */
export function useDepositLimit(getLimit: (limits: DepositLimitsRecord | null) => DepositLimit | undefined) {
  const { dispatch, getState } = useAppStore();
  const [isReading, setIsReading] = useState(false);
  const find = () => getLimit(selectDepositLimits(getState()));
  return {
    /** Undefined until the exchange has told. */
    limit: getLimit(useAppSelector(selectDepositLimits)),
    isReading,
    /** Before an amount is refused: what is stored may be old, or not have come at all. */
    readAgain: async () => {
      setIsReading(true);
      await dispatch(unasked(getDepositLimits()));
      setIsReading(false);
      return find();
    },
    /** For whoever wants to know why it is not more. */
    explain: (show: () => void) => async () => {
      if (!find()) await dispatch(getDepositLimits());
      if (find()) show();
    },
  };
}
