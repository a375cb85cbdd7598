import type { ReactNode } from 'react';
import { ExchangeCoinImage } from '../coins/ExchangeCoinImage.tsx';
import { useTovraCoinBySymbol } from '../price/useTovraCoinBySymbol.ts';
import { FramedRow } from './FramedRow.tsx';

interface Props {
  symbol: string;
  /** In place of the symbol. */
  subtitle?: ReactNode;
}

/** An exchange coin by its id. */
export function CoinRow({ symbol, subtitle }: Props) {
  const coin = useTovraCoinBySymbol(symbol);
  return <FramedRow picture={<ExchangeCoinImage coin={coin} />} title={coin?.name} subtitle={subtitle ?? coin?.id} />;
}
