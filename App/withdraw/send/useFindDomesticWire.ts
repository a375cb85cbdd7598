import { selectConfigValueThunk } from '../../core/remoteConfig/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraRegion } from '../../core/tovraUser/selectors.ts';
import { findDomesticWire, type SendDestination } from './destinations.ts';

/** Finds the wire within a currency's own country, as long as such wires are offered. */
export function useFindDomesticWire(): (assetSymbol: string) => SendDestination | undefined {
  const region = useAppSelector(selectTovraRegion);
  const isOffered = useAppSelector(
    (state) => selectConfigValueThunk(state)('domesticWireTransferWithdrawsEnabled') === 'true',
  );
  return (assetSymbol) => (isOffered ? findDomesticWire(assetSymbol, region) : undefined);
}
