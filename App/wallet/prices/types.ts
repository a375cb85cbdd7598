import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'tovraPrices';

export const types = requestTypes(STATE_KEY, 'GET_COIN_VALUES_USD');
