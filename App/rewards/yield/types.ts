import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'yield';

export const types = requestTypes(STATE_KEY, 'GET_USER_YIELD_SETTINGS');
