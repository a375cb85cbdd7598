import { SIDES } from '../invest/enums.ts';
import { TovraTransactionSide } from './enums.ts';
import type { WalletTransaction } from './wallets/records.ts';

/** How a trade looks from one of its two coins: whoever buys BTC with USD has sold USD. */
export function tovraConvertSide({ data }: Pick<WalletTransaction, 'data'>, assetSymbol: string): SIDES {
  const given = data.side === TovraTransactionSide.SELL ? data.baseCurrency : data.quoteCurrency;
  return given === assetSymbol ? SIDES.SELL : SIDES.BUY;
}
