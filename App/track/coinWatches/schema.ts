import { coin, entity, exchange } from '../../core/requests/schemas.ts';

export const coinWatch = entity('coinWatches', { base: coin, coin, preferredBase: coin, exchange });
export const coinWatchList = [coinWatch] as const;
