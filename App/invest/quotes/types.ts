import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'tovraQuotes';

export const types = requestTypes(STATE_KEY, 'REQUEST_QUOTE', 'ACCEPT_QUOTE');
