import { createTovraRSAA, requestOf, type TovraAnswer } from '../requests/exchange.ts';
import { decisive } from '../requests/outcome.ts';
import type { TovraUserRecord } from '../tovraUser/types.ts';
import { types } from './types.ts';

// An account that was opened in this app moves to the exchange's own tenant: identify it, then merge or convert.

/** While one is under way the exchange refuses with "Match already in progress": then the merge may go on. */
export const identifyMergeUser = () =>
  createTovraRSAA({
    endpoint: '/api/merge/identify',
    method: 'POST',
    types: requestOf(types, 'IDENTIFY_MERGE_USER'),
  });

export const getUserIdentifyStatus = () =>
  createTovraRSAA<TovraAnswer<unknown>>({
    endpoint: '/api/merge/identify/status',
    types: requestOf(types, 'GET_IDENTIFY_MERGE_STATUS'),
  });

export const mergeVLUserWithTovraTenant = () =>
  createTovraRSAA({
    endpoint: '/api/merge',
    method: 'POST',
    types: requestOf(types, 'MERGE_VL_USER_WITH_TOVRA_TENANT', { failure: decisive }),
  });

export const convertUserToTovraTenant = () =>
  createTovraRSAA<TovraAnswer<TovraUserRecord>>({
    endpoint: '/api/merge/convert',
    method: 'POST',
    types: requestOf(types, 'CONVERT_TO_TOVRA_TENANT'),
  });
