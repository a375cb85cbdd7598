import { useAppSelector } from './store/hooks.ts';
import type { RootState } from './store/rootReducer.ts';

/** One entry of a map in the store. Only a change of that entry draws again. */
export const useMappedSelector = <Entry>(
  selector: (state: RootState) => Record<string, Entry> | null | undefined,
  key: string | number | null | undefined,
): Entry | undefined =>
  useAppSelector((state) => (key === null || key === undefined ? undefined : selector(state)?.[key]));
