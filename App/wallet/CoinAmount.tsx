import { Price } from '../ui/price/Price.tsx';
import { Quantity, type QuantityProps } from '../ui/price/Quantity.tsx';

/** An amount as its owner would write it: $12.50, 2.4 ETH. */
export function CoinAmount(props: QuantityProps) {
  return props.coin?.fiat ? <Price {...props} /> : <Quantity {...props} />;
}
