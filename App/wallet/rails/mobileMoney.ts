import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { decisive } from '../../core/requests/outcome.ts';
import { types } from '../wallets/types.ts';

// Ghana cedis, paid by phone.

export const getMobileMoneyDepositInfo = () =>
  createTovraRSAA<TovraAnswer<{ carrier_instructions: string[]; implied_carrier?: string }>>({
    endpoint: '/api/wallet/mobile_money_deposit_instructions',
    types: requestOf(types, 'GET_MOBILE_MONEY_DEPOSIT_INFO'),
  });

/** Announces a payment that the user then makes by himself. Whoever gets no answer looks into the history. */
export const initiateGhsMobileMoneyDeposit = (size: number) =>
  createTovraRSAA({
    endpoint: '/api/wallet/ghs_deposits',
    method: 'POST',
    body: { size },
    types: requestOf(types, 'INITIATE_GHS_MOBILE_MONEY_DEPOSIT', { failure: decisive }),
  });
