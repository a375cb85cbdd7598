import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { types } from './types.ts';

export const getUserYieldSettings = () =>
  createTovraRSAA<TovraAnswer<{ enabled?: boolean }>>({
    endpoint: '/api/vellarin/interest/settings',
    types: requestOf(types, 'GET_USER_YIELD_SETTINGS'),
  });
