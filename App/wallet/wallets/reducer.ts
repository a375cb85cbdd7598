import { types as authTypes } from '../../core/auth/types.ts';
import { createReducer, type Handlers } from '../../core/createReducer.ts';
import { keyBy } from '../../core/data.ts';
import { types as settingsTypes } from '../../core/settings/types.ts';
import type { SavedAddress, WalletBalance } from './records.ts';
import { types } from './types.ts';

export interface State {
  /** Coins in the server's order. */
  balancesIds: string[];
  balancesMap: Record<string, WalletBalance>;
  paypalEnabled: boolean;
  whitelistedAddresses: SavedAddress[];
}

export const initialState: State = {
  balancesIds: [],
  balancesMap: {},
  paypalEnabled: false,
  whitelistedAddresses: [],
};

const addAddress: Handlers<State>[string] = (state, { payload }) => {
  const added: SavedAddress | undefined = payload?.result;
  if (!added || state.whitelistedAddresses.some(({ id }) => id === added.id)) return state;
  return { ...state, whitelistedAddresses: [...state.whitelistedAddresses, added] };
};

export const reducer = createReducer<State>(initialState, {
  [types.GET_BALANCES_SUCCESS]: (state, { payload }) => {
    const balances: WalletBalance[] = payload?.result ?? [];
    return { ...state, balancesIds: balances.map(({ coin }) => coin), balancesMap: keyBy(balances, 'coin') };
  },
  [types.GET_PAYPAL_ENABLED_SUCCESS]: (state, { payload }) => ({ ...state, paypalEnabled: !!payload?.result }),
  [types.GET_WHITELISTED_ADDRESSES_SUCCESS]: (state, { payload }) => ({
    ...state,
    whitelistedAddresses: payload?.result ?? [],
  }),
  [types.ADD_WITHDRAWAL_ADDRESS_TOVRA_SUCCESS]: addAddress,
  [types.WHITELIST_TOVRACARD_SUCCESS]: addAddress,
  [authTypes.AUTH_LOGOUT_SUCCESS]: () => initialState,
  [settingsTypes.REFRESH_DEVICE]: () => initialState,
});
