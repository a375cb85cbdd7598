import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';

export const useTovraCoinBySymbol = (symbol?: string | null) =>
  useAppSelector((state) => (symbol ? selectTovraCoinsMapBySymbol(state)[symbol] : undefined));
