import { useAppSelector } from '../../core/store/hooks.ts';
import { selectCoinsMap } from '../../markets/coins/selectors.ts';

/** The coin as the store has it. Draws anew when this coin changes, not when another does. */
export const useVLCoin = (coinId?: string | null) =>
  useAppSelector((state) => (coinId ? selectCoinsMap(state)[coinId] : undefined));
