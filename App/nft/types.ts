import { requestTypes } from '../core/requests/types.ts';

export const STATE_KEY = 'nft';

export const types = requestTypes(STATE_KEY, 'GET_NFT_BALANCES');

export interface NftRecord {
  id: string;
  name?: string;
  imageUrl?: string;
}
