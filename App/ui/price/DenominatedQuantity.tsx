import type { AmountProps } from './Amount.tsx';
import { Quantity } from './Quantity.tsx';
import { useInvestTabDenominatedCoin } from './useInvestTabDenominatedCoin.ts';

/** Takes US dollars, shows the currency that the user chose for the exchange's amounts. */
export function DenominatedQuantity({ children: usd, ...rest }: Omit<AmountProps, 'coin'>) {
  const [coin, , perUSD] = useInvestTabDenominatedCoin();
  return (
    <Quantity {...rest} coin={coin}>
      {typeof usd === 'number' ? usd * perUSD : usd}
    </Quantity>
  );
}
