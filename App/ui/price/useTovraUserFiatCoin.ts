import { useAppSelector } from '../../core/store/hooks.ts';
import { selectUserDefaultFiat } from '../../core/tovraUser/selectors.ts';
import { useTovraCoinBySymbol } from './useTovraCoinBySymbol.ts';

/** [the exchange's record of the user's own currency, its symbol] */
export function useTovraUserFiatCoin() {
  const symbol = useAppSelector(selectUserDefaultFiat);
  return [useTovraCoinBySymbol(symbol), symbol] as const;
}
