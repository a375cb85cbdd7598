import { useLocale } from '../ui/locale/context.ts';
import { Amount, type AmountProps } from '../ui/price/Amount.tsx';
import { Price } from '../ui/price/Price.tsx';

/** What came or went, written out: there may be no page that tells the rest. */
export function PaidAmount(props: AmountProps) {
  const { formatNumber, formatQuantity } = useLocale();
  if (props.coin?.fiat) return <Price {...props} useAbbreviation={false} />;
  const format = (amount: number) =>
    amount < 1 ? formatQuantity(amount) : formatNumber(amount, { maximumFractionDigits: 8 });
  return <Amount {...props} format={format} />;
}
