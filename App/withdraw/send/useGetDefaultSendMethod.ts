import { useState } from 'react';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { selectCircleAchAccountsList, selectJapanBankAccounts } from '../../wallet/wallets/selectors.ts';
import { findDefaultDestination, type SendDestination } from './destinations.ts';

const useKnown = () => ({
  region: useAppSelector(selectTovraRegion),
  achAccounts: useAppSelector(selectCircleAchAccountsList),
  japaneseAccounts: useAppSelector(selectJapanBankAccounts),
});

export const useGetDefaultSendMethod = (assetSymbol: string): SendDestination | undefined =>
  findDefaultDestination(assetSymbol, useKnown());

/** [where an asset goes, picks another]. A choice holds until other bank accounts or another region are there. */
export function useSendMethod(assetSymbol: string) {
  const known = useKnown();
  const [picked, setPicked] = useState<{ basis: string; destination: SendDestination }>();
  const idsOf = (accounts: readonly { id: unknown }[]) => accounts.map(({ id }) => id);
  const basis = JSON.stringify([assetSymbol, known.region, idsOf(known.achAccounts), idsOf(known.japaneseAccounts)]);
  const destination = picked?.basis === basis ? picked.destination : findDefaultDestination(assetSymbol, known);
  return [destination, (chosen: SendDestination) => setPicked({ basis, destination: chosen })] as const;
}
