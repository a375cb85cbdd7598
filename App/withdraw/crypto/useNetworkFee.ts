import { useEffect, useState } from 'react';
import { unasked } from '../../core/requests/exchange.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getWithdrawalFee } from '../../wallet/wallets/actions.ts';

interface Withdrawal {
  coin: string;
  address: string;
  size: number;
  method: string;
}

/** What the network takes, in units of the coin; nothing until the exchange has said so for exactly this withdrawal. */
export function useNetworkFee({ coin, address, size, method }: Withdrawal, isAsked: boolean): number | undefined {
  const dispatch = useAppDispatch();
  const [fee, setFee] = useState<number>();
  useEffect(() => {
    setFee(undefined);
    if (!isAsked) return;
    let isCurrent = true;
    dispatch(unasked(getWithdrawalFee({ coin, address, size, method }))).then((result) => {
      if (isCurrent && !result.error) setFee(result.payload.result?.fee);
    });
    return () => {
      isCurrent = false;
    };
  }, [dispatch, coin, address, size, method, isAsked]);
  return fee;
}
