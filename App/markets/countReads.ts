import type { Action } from '../core/requests/types.ts';

/** Counts the reads that are on their way: that one has ended says nothing of the others. */
export const countReads =
  <State extends { underWay: number }>(
    reducer: (state: State | undefined, action: Action) => State,
    types: Record<string, string>,
  ) =>
  (before: State | undefined, action: Action): State => {
    const state = reducer(before, action);
    const [, ending] = /_(REQUEST|SUCCESS|FAILURE)$/.exec(action.type) ?? [];
    if (!ending || !Object.values(types).includes(action.type)) return state;
    return { ...state, underWay: Math.max(0, state.underWay + (ending === 'REQUEST' ? 1 : -1)) };
  };
