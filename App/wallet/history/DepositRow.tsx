import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { CompactButton } from '../../ui/buttons/CompactButton.tsx';
import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { edge, space } from '../../ui/theme/space.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { TovraFiatDepositStatus, TovraTransactionType } from '../enums.ts';
import { cancelAchDeposit, cancelFiatDeposit } from '../wallets/actions.ts';
import type { WalletTransaction } from '../wallets/records.ts';
import { selectWithdrawalLimits } from '../wallets/selectors.ts';
import { HistoryLine, HistoryState } from './HistoryLine.tsx';
import { canCancelDeposit, getDepositState } from './transferState.ts';
import { useGetTransactions } from './useTransactions.ts';

/** Money that came, or is to come. */
export function DepositRow({ transaction }: { transaction: WalletTransaction }) {
  const { t } = useLocale();
  const { time, data } = transaction;
  const coin = useTovraCoinBySymbol(data.coin);
  const state = getDepositState(transaction, useAppSelector(selectWithdrawalLimits), Date.now());
  const size = data.status === TovraFiatDepositStatus.CANCELLED ? undefined : data.size;
  return (
    <View>
      <HistoryLine label={t('wallet.deposit')} time={time} coin={coin} size={size}>
        <HistoryState state={state} />
      </HistoryLine>
      {canCancelDeposit(transaction) && <CancelDeposit {...transaction} />}
    </View>
  );
}

function CancelDeposit({ type, data }: WalletTransaction) {
  const dispatch = useAppDispatch();
  const { t } = useLocale();
  const [loadFirstPage] = useGetTransactions(data.coin ?? '');
  const [isCancelling, setIsCancelling] = useState(false);
  // Whatever the answer was, the history tells how the deposit stands.
  const cancel = useAsyncCallbackWithLock(async () => {
    setIsCancelling(true);
    await dispatch(type === TovraTransactionType.FIAT_DEPOSIT ? cancelFiatDeposit(data.id) : cancelAchDeposit(data.id));
    await loadFirstPage();
    setIsCancelling(false);
  });
  return (
    <CompactButton
      disabled={isCancelling}
      aria-busy={isCancelling}
      onPress={cancel}
      style={[styles.cancel, isCancelling && styles.resting]}
    >
      {t('cancelDeposit')}
    </CompactButton>
  );
}

const styles = StyleSheet.create({
  cancel: { alignSelf: 'flex-end', marginRight: edge.text, marginBottom: space[8] },
  resting: { opacity: 0.4 },
});
