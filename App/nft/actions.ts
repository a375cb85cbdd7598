import { createTovraRSAA, requestOf, type TovraAnswer } from '../core/requests/exchange.ts';
import { type NftRecord, types } from './types.ts';

export const getNFTBalances = () =>
  createTovraRSAA<TovraAnswer<NftRecord[]>>({
    endpoint: '/api/nft/balances',
    types: requestOf(types, 'GET_NFT_BALANCES'),
  });
