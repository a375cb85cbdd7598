/*
 * Draws a deposit in the history and, while it can still be called off, a button under it that
 * cancels it. The state text is worked out from the transaction, the withdrawal limits in the
 * store and the current time. Cancelling sends the request, loads the latest transactions again
 * and then judges the outcome by what the store holds, so the order of these steps matters.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { quietly } from '../../core/requests/exchange.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { showFailure } from '../../ui/banners/showFailure.ts';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { TovraFiatDepositStatus, TovraTransactionType } from '../enums.ts';
import { cancelAchDeposit, cancelFiatDeposit } from '../wallets/actions.ts';
import type { WalletTransaction } from '../wallets/records.ts';
import { selectTransactionsBySymbol, selectWithdrawalLimits } from '../wallets/selectors.ts';
import { getTovraTransactionId } from '../wallets/transactionId.ts';
import { HistoryLine, HistoryState } from './HistoryLine.tsx';
import { loadLatestTransactions } from './pages.ts';
import { canCancelDeposit, getDepositState } from './transferState.ts';

/** Money that came, or is to come. */
export function DepositRow({ transaction }: { transaction: WalletTransaction }) {
  const { t } = useLocale();
  const { time, data } = transaction;
  const coin = useTovraCoinBySymbol(data.coin);
  // The clock is read at render, and no timer runs here, so a state that depends on time changes
  // with the next render.
  const state = getDepositState(transaction, useAppSelector(selectWithdrawalLimits), Date.now());
  // A cancelled deposit brought nothing, so its amount is left undefined while the state below
  // still tells what became of it.
  const size = data.status === TovraFiatDepositStatus.CANCELLED ? undefined : data.size;
  return (
    <View>
      <HistoryLine label={t('history.deposit')} time={time} coin={coin} size={size}>
        <HistoryState state={state} />
      </HistoryLine>
      {canCancelDeposit(transaction) && <CancelDeposit transaction={transaction} />}
    </View>
  );
}

function CancelDeposit({ transaction }: { transaction: WalletTransaction }) {
  const { type, data } = transaction;
  // The store itself is taken, and not a selected value, because the transactions are read after
  // two awaits. A value captured at render would still show the deposit as it was before the
  // cancelling.
  const { dispatch, getState } = useAppStore();
  const { t } = useLocale();
  const [isCancelling, setIsCancelling] = useState(false);
  // Whatever the answer was, the history tells how the deposit stands.
  const cancel = useAsyncCallbackWithLock(async () => {
    setIsCancelling(true);
    // Fiat deposits have their own cancel action; every other type that reaches this button goes
    // the ACH way.
    const result = await dispatch(
      type === TovraTransactionType.FIAT_DEPOSIT ? cancelFiatDeposit(data.id) : cancelAchDeposit(data.id),
    );
    // This must be awaited before the store is read below. The button also stays disabled until
    // the reload is over, not just until the cancel request is answered.
    await dispatch(quietly(loadLatestTransactions(data.coin ?? '')));
    setIsCancelling(false);
    // The answer may have got lost, or a repeated request been refused what the first one had done.
    const now = selectTransactionsBySymbol(getState())[data.coin ?? '']?.[getTovraTransactionId(transaction)];
    // An error is shown unless the reloaded record says CANCELLED. A record that is not found
    // gives undefined, which differs from CANCELLED, so the error is then shown as well.
    if (result.error && now?.data.status !== TovraFiatDepositStatus.CANCELLED) showFailure(result);
  });
  return (
    <CompactButton
      disabled={isCancelling}
      aria-busy={isCancelling}
      onPress={cancel}
      style={[styles.cancel, isCancelling && styles.resting]}
    >
      {t('wallet.cancelDeposit')}
    </CompactButton>
  );
}

const styles = StyleSheet.create({
  cancel: { alignSelf: 'flex-end', marginRight: edge.text, marginBottom: space[8] },
  resting: { opacity: 0.4 },
});
