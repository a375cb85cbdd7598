import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { pathOf } from '../../core/requests/path.ts';
import type { Thunk } from '../../core/requests/types.ts';
import { selectWireSupportedDepositFiats } from './selectors.ts';
import { types, type WireInstructions } from './types.ts';

export const getWireInstructions = (ticker: string) =>
  createTovraRSAA<TovraAnswer<WireInstructions>>({
    endpoint: pathOf`/api/wallet/${ticker.toUpperCase()}/v2/fiat_deposit_instructions`,
    types: requestOf(types, 'GET_FIAT_DEPOSIT_INSTRUCTIONS', { success: { ticker } }),
  });

export const getWireSupportedDepositFiat = () =>
  createTovraRSAA<TovraAnswer<string[]>>({
    endpoint: '/api/wallet/v2/depositable_fiat_coins_by_region',
    types: requestOf(types, 'GET_WIRE_SUPPORTED_DEPOSIT_FIAT'),
  });

export const resetWireInfo = () => ({ type: types.CLEAR_WIRE_DEPOSIT_STATE });

/** The currencies, then the instructions of each. */
export const loadWireInfo = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const result = await dispatch(getWireSupportedDepositFiat());
  if (result.error) return;
  for (const ticker of selectWireSupportedDepositFiats(getState())) dispatch(getWireInstructions(ticker));
};
