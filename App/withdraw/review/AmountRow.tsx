import { useLocale } from '../../ui/locale/context.ts';
import type { DisplayCoin } from '../../ui/price/currencySign.ts';
import { ExactAmount } from '../../ui/price/ExactAmount.tsx';
import { OrderConfirmationRow } from '../../ui/rows/OrderConfirmationRow.tsx';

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
