import { selectPlatformApiUrl } from '../../core/config/selectors.ts';
import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { type TovraCoin, types } from './types.ts';

export const getCoinsAndStonks = () => {
  const [request, , failure] = requestOf(types, 'GET_COINS');
  return createTovraRSAA<TovraAnswer<TovraCoin[]>>({
    endpoint: '/api/whitelabel/vellarin/coins_with_ids_v2',
    types: [
      request,
      {
        type: types.GET_COINS_SUCCESS,
        // The logos lie on the tracker's servers.
        meta: (_action: unknown, state: RootState) => ({ platformApiUrl: selectPlatformApiUrl(state) }),
      },
      failure,
    ],
  });
};

export const addRecentSearch = (assetSymbol: string) => ({ type: types.ADD_RECENT_SEARCH, payload: { assetSymbol } });
