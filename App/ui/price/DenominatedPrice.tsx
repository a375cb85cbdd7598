import { Price, type PriceProps } from './Price.tsx';
import { useInvestTabDenominatedCoin } from './useInvestTabDenominatedCoin.ts';

/** Takes US dollars, shows the currency that the user chose for the exchange's amounts. */
export function DenominatedPrice({ children: usd, ...rest }: Omit<PriceProps, 'coin'>) {
  const [coin, , perUSD] = useInvestTabDenominatedCoin();
  return (
    <Price {...rest} coin={coin}>
      {typeof usd === 'number' ? usd * perUSD : usd}
    </Price>
  );
}
