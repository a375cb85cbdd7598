import { useEffect } from 'react';
import type { RequestAction } from '../../core/requests/types.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getArgentinianCbuCvu, getArgentinianCuitCuil, getTaxId } from '../../wallet/wallets/actions.ts';

const requests: Record<string, (() => RequestAction)[]> = {
  BRL: [getTaxId],
  BRZ: [getTaxId],
  ARS: [getArgentinianCuitCuil, getArgentinianCbuCvu],
};

/** Loads the tax numbers on file that wires of a currency need, a page before they are asked for. */
export function useFetchTaxIdAndRelated(coin: string, enabled: boolean) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    if (enabled) for (const request of requests[coin] ?? []) dispatch(request());
  }, [dispatch, coin, enabled]);
}
