import { createTovraRSAA, requestOf, type TovraAnswer } from '../requests/exchange.ts';
import { type SubaccountRecord, types } from './types.ts';

export const getSubaccounts = () =>
  createTovraRSAA<TovraAnswer<SubaccountRecord[]>>({
    endpoint: '/api/subaccounts',
    types: requestOf(types, 'GET_SUBACCOUNTS'),
  });

export const getHasNonZarorIriBalance = () =>
  createTovraRSAA<TovraAnswer<boolean>>({
    endpoint: '/api/subaccounts/non_zaroriri_balance',
    types: requestOf(types, 'GET_HAS_NON_ZARORIRI_BALANCE'),
  });
