import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { pathOf } from '../../core/requests/path.ts';
import { type ApiKeyRecord, types } from '../../core/tovraUser/types.ts';

export const getAllApiKeys = () =>
  createTovraRSAA<TovraAnswer<ApiKeyRecord[]>>({
    endpoint: '/api/api_keys',
    types: requestOf(types, 'GET_ALL_API_KEYS'),
  });

/** Read-only, and bound to the app's own sub-account for a user who trades through it. */
export const createNewApiKey = () =>
  createTovraRSAA<TovraAnswer<ApiKeyRecord>>({
    endpoint: '/api/api_keys',
    method: 'POST',
    body: ({ tovraUser }) => ({ readOnly: true, subaccountSpecific: !!tovraUser.user?.requireZarorIriSub }),
    types: requestOf(types, 'CREATE_NEW_API_KEY'),
  });

export const clearNewApiKey = () => ({ type: types.CLEAR_NEW_API_KEY });

export const deleteApiKey = (key: string) =>
  createTovraRSAA({
    endpoint: pathOf`/api/api_keys/${key}`,
    method: 'DELETE',
    types: requestOf(types, 'DELETE_API_KEY'),
  });
