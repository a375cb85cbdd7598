import { quietly } from '../core/requests/exchange.ts';
import { compare, type Watch } from '../core/requests/outcome.ts';
import type { Dispatch, GetState } from '../core/requests/types.ts';
import { TovraAchDepositStatus, TovraFiatDepositStatus } from '../wallet/enums.ts';
import { loadLatestTransactions } from '../wallet/history/pages.ts';
import type { WalletTransaction } from '../wallet/wallets/records.ts';
import { selectTransactionsBySymbolThunk } from '../wallet/wallets/selectors.ts';
import { getTovraTransactionId } from '../wallet/wallets/transactionId.ts';

const isWaiting = ({ data }: WalletTransaction) => data.status === TovraAchDepositStatus.NEEDS_CONFIRMATION;

/** Whether a deposit that waited for its mailed link has been confirmed. */
export const watchConfirmation = (
  { dispatch, getState }: { dispatch: Dispatch; getState: GetState },
  coin: string,
): Watch =>
  compare(
    async () => {
      const read = await dispatch(quietly(loadLatestTransactions(coin)));
      return read.error ? read : selectTransactionsBySymbolThunk(getState())(coin);
    },
    (now, before) => {
      const waited = new Set(before.filter(isWaiting).map(getTovraTransactionId));
      const decided = now.find((entry) => waited.has(getTovraTransactionId(entry)) && !isWaiting(entry));
      return decided?.data.status === TovraFiatDepositStatus.CANCELLED ? 'unknown' : !!decided;
    },
  );
