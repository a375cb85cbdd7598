import { useJurisdictionDefaultFiatCurrency } from '../../core/region/gates.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraUserPreferredDepositFiat } from '../../core/tovraUser/selectors.ts';
import { useTovraCoinBySymbol } from '../../ui/price/useTovraCoinBySymbol.ts';

/** Reais are credited as the coin BRZ. Wires still ask for them by their own name. */
export const toRowFiat = (fiat: string) => (fiat === 'BRL' ? 'BRZ' : fiat);

/** What the user chose last, unless his exchange does not know it. */
export function useChosenFiat(): string {
  const preferred = useTovraCoinBySymbol(useAppSelector(selectTovraUserPreferredDepositFiat));
  const ofJurisdiction = useJurisdictionDefaultFiatCurrency();
  return preferred?.id ?? ofJurisdiction;
}
