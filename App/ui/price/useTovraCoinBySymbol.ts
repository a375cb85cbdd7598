/*
 * Looks an exchange coin up in the store by its symbol and renders the caller again when the
 * record changes.
 */
import { lookUp } from '../../core/data.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { selectTovraCoinsMapBySymbol } from '../../invest/coins/selectors.ts';

export const useTovraCoinBySymbol = (symbol?: string | null) =>
  useAppSelector((state) => lookUp(selectTovraCoinsMapBySymbol(state), symbol));
