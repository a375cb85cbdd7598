import { useMappedSelector } from '../../core/useMappedSelector.ts';
import { selectCoinsMap } from '../../markets/coins/selectors.ts';

/** The coin as the store has it. Draws anew when this coin changes, not when another does. */
export const useVLCoin = (coinId?: string | null) => useMappedSelector(selectCoinsMap, coinId || undefined);
