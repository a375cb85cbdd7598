import { useState } from 'react';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectThunkGetExchangeById } from '../../markets/exchanges/selectors.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { WarningModal } from '../../ui/modals/WarningModal.tsx';
import type { TransferSourcesParams } from '../addCoin/TransferSources.tsx';
import { type Transaction, TransactionSourceTypes } from '../portfolios/types.ts';
import { usePushPage } from '../transactionInputs/usePushPage.ts';
import { useVLCoin } from '../transactionInputs/useVLCoin.ts';
import { FormButtons } from './FormButtons.tsx';
import { FormPage } from './FormPage.tsx';
import { SelectFee } from './SelectFee.tsx';
import { SelectQuantity } from './SelectQuantity.tsx';
import { SelectRow } from './SelectRow.tsx';
import {
  getInitialTransfer,
  getTransferFields,
  isOutside,
  isTransferValid,
  type TransferEnd,
  type TransferValues,
} from './transfer.ts';
import type { TransactionRequests } from './useTransactionRequests.ts';

interface Props {
  coinId: string;
  feeCoinId?: string;
  onChangeFeeCoin: (feeCoinId: string) => void;
  transaction?: Transaction;
  requests: TransactionRequests;
  leave: () => void;
}

const { EXTERNAL, WALLET } = TransactionSourceTypes;

export function TransferForm({ coinId, feeCoinId, onChangeFeeCoin, transaction, requests, leave }: Props) {
  const locale = useLocale();
  const { tLegacy } = locale;
  const push = usePushPage();
  const getExchange = useAppSelector(selectThunkGetExchangeById);
  const coin = useVLCoin(coinId);
  const feeCoin = useVLCoin(feeCoinId);
  const [transfer, setTransfer] = useState(() => getInitialTransfer(transaction, locale));
  const [isWarned, setIsWarned] = useState(false);
  const change = (changes: Partial<TransferValues>) => setTransfer((held) => ({ ...held, ...changes }));

  const nameEnd = (end?: TransferEnd) => {
    if (!end) return tLegacy('select_source');
    if (end.source === WALLET) return tLegacy('my_wallet');
    if (end.source === EXTERNAL) return tLegacy('external_source');
    if (!end.id) return tLegacy('coin_form_global_average');
    // The stored transaction brings its own exchanges: the list may not have arrived, or may lack them.
    const own = [transaction?.fromExchange, transaction?.exchange].find((exchange) => exchange?.id === end.id);
    return (getExchange(end.id) ?? own)?.name ?? tLegacy('exchange');
  };
  const choose = (end: 'from' | 'to') => {
    const params: TransferSourcesParams = {
      coinId,
      exchangeId: transfer[end]?.id,
      isTransferTypeFrom: end === 'from',
      onSelect: (id, source) => change({ [end]: { id, source } }),
    };
    push('TransferSources', params);
  };

  return (
    <>
      <FormPage
        values={transfer}
        onChange={change}
        buttons={
          <FormButtons
            variant="foreground"
            isEdit={transaction !== undefined}
            isSaving={requests.isSaving}
            isValid={isTransferValid(transfer, locale)}
            saveText={tLegacy('alert_form_save')}
            onSave={() => requests.save(getTransferFields(transfer, { coinId, feeCoinId }, locale), leave)}
            onDelete={() => requests.remove(leave)}
          />
        }
      >
        <SelectRow label={tLegacy('from')} value={nameEnd(transfer.from)} onPress={() => choose('from')} />
        <SelectRow label={tLegacy('to')} value={nameEnd(transfer.to)} onPress={() => choose('to')} />
        <SelectQuantity
          coinId={coinId}
          quantity={transfer.quantity}
          onChangeQuantity={(quantity) => change({ quantity })}
        />
        <SelectFee
          displayCoin={feeCoin ?? coin}
          fee={transfer.fee}
          feeCarouselData={[coinId]}
          onChangeFee={(fee) => change({ fee })}
          onChangeFeeCoin={({ id }) => onChangeFeeCoin(id)}
        />
      </FormPage>
      <WarningModal
        visible={isOutside(transfer) && !isWarned}
        title={tLegacy('invalid_to_from')}
        text={tLegacy('invalid_to_from_text')}
        onRequestClose={() => setIsWarned(true)}
      />
    </>
  );
}
