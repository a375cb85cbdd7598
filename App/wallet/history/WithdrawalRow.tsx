import { useLocale } from '../../ui/locale/context.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';
import { Portal } from '../../ui/utils/Portal.tsx';
import { useModalState } from '../../ui/utils/useModalState.ts';
import type { WalletTransaction } from '../wallets/records.ts';
import { HistoryLine, HistoryState } from './HistoryLine.tsx';
import { getWithdrawalState } from './transferState.ts';
import { WithdrawDetailsModal } from './WithdrawDetailsModal.tsx';

/** Money that left, or was to leave. Of coins it can be seen where they went. */
export function WithdrawalRow({ transaction }: { transaction: WalletTransaction }) {
  const { t } = useLocale();
  const { time, data } = transaction;
  const coin = useTovraCoinBySymbol(data.coin);
  const [isOpen, open, close] = useModalState();
  return (
    <>
      <HistoryLine
        label={t('history.withdrawal')}
        time={time}
        coin={coin}
        size={-(data.size ?? Number.NaN)}
        onPress={data.address && !coin?.fiat ? open : undefined}
      >
        <HistoryState state={getWithdrawalState(transaction)} />
      </HistoryLine>
      {isOpen && (
        <Portal>
          <WithdrawDetailsModal transaction={transaction} visible dismiss={close} />
        </Portal>
      )}
    </>
  );
}
