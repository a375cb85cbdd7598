/*
 * Builds the requests that list, add and remove linked bank accounts and start a deposit from one
 * of them. Linking comes first, since removal and deposit both need the id of an existing method.
 */
import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { pathOf } from '../../core/requests/path.ts';
import type { PlaidMethodRecord } from '../wallets/records.ts';
import { types } from '../wallets/types.ts';

// The exchange's older way to linked bank accounts.

export const getPlaidConnections = () =>
  createTovraRSAA<TovraAnswer<PlaidMethodRecord[]>>({
    endpoint: '/api/users/plaid_methods',
    types: requestOf(types, 'GET_PLAID_METHODS'),
  });

export const createPlaidConnection = (accountId: string, publicToken: string, name: string, data: object) =>
  createTovraRSAA({
    endpoint: '/api/users/plaid_method',
    method: 'POST',
    body: { accountId, data, publicToken, name },
    types: requestOf(types, 'CREATE_PLAID_CONNECTION'),
  });

/**
 * The id is given to the success options as well as to the path, so that a success can be matched
 * to the method it removed.
 */
export const removePlaidMethod = (id: string | number) =>
  createTovraRSAA({
    endpoint: pathOf`/api/users/plaid_methods/${id}`,
    method: 'DELETE',
    types: requestOf(types, 'REMOVE_PLAID_METHOD', { success: { id } }),
  });

/**
 * The method's id goes along with a success, as in removePlaidMethod. A failure without a clear
 * answer must stay open, because the transfer may have begun.
 */
export const initiateACHTransfer = (currency: string, fundsTransferMethodId: string | number, size: number) =>
  createTovraRSAA({
    endpoint: '/api/wallet/primetrust_ach_fiat_deposit',
    method: 'POST',
    body: { currency, fundsTransferMethodId, size },
    types: requestOf(types, 'INITIATE_ACH_TRANSFER', { success: { fundsTransferMethodId }, failure: decisive }),
  });
