import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { types } from './types.ts';

export const getCoinValuesInUSD = () =>
  createTovraRSAA<TovraAnswer<{ id: string; approxUsdValue: number }[]>>({
    endpoint: '/api/wallet/coins_with_approx_usd_value',
    types: requestOf(types, 'GET_COIN_VALUES_USD'),
  });
