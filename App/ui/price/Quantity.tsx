import { useLocale } from '../locale/context.ts';
import { Amount, type AmountProps } from './Amount.tsx';

export function Quantity(props: AmountProps) {
  const { formatQuantity } = useLocale();
  return <Amount {...props} format={(amount) => formatQuantity(amount, { isFiat: props.coin?.fiat })} />;
}
