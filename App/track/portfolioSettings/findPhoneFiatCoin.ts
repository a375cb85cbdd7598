import type { Thunk } from '../../core/requests/types.ts';
import { getPhoneCurrencies } from '../../device/locale.ts';
import { getCoinsBySymbols } from '../../markets/coins/actions.ts';
import type { Coin } from '../../markets/coins/types.ts';

/** What the phone's owner pays with. A first portfolio has no other one to take its currency from. */
export const findPhoneFiatCoin = (): Thunk<Promise<Coin | undefined>> => async (dispatch) => {
  const symbol = getPhoneCurrencies()[0] ?? 'USD';
  const { error, payload } = await dispatch(getCoinsBySymbols({ symbols: symbol }));
  return error ? undefined : payload.results?.find(({ fiat }) => fiat);
};
