import { useMappedSelector } from '../../core/useMappedSelector.ts';
import { selectCircleCards } from './selectors.ts';

/** The linked card, as long as there is one. */
export const useSelectCardById = (id: string | undefined) => useMappedSelector(selectCircleCards, id);
