import { mainNav } from '../../shell/open/mainNav.ts';
import type { SendDestination } from '../send/destinations.ts';

/** Opens a wire's own pages, which then save the bank account and send nothing. */
export const saveWire = ({ nextStack, assetSymbol }: SendDestination) =>
  // Every stack of a wire takes the same.
  mainNav.navigate(nextStack as 'IntlFiatWireWithdrawStack', { assetSymbol, toWhitelist: true });
