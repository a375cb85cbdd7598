import { useLocale } from '../../ui/locale/context.ts';
import type { DisplayCoin } from '../../ui/price/currencySign.ts';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';
import { ExactAmount } from './ExactAmount.tsx';

/** What leaves. */
export function AmountRow({ coin, children: amount }: { coin: DisplayCoin | undefined; children: number }) {
  const { t } = useLocale();
  return (
    <OrderConfirmationRow
      border
      label={t('trading.amount')}
      value={
        <ExactAmount coin={coin} isMain>
          {amount}
        </ExactAmount>
      }
    />
  );
}
