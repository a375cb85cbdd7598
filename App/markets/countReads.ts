import type { Action } from '../core/requests/types.ts';

/** Counts the reads that are on their way: that one has ended says nothing of the others. */
export function countReads<State extends { underWay: number }>(
  reducer: (state: State | undefined, action: Action) => State,
  types: Record<string, string>,
) {
  const own = new Set(Object.values(types));
  return (before: State | undefined, action: Action): State => {
    const state = reducer(before, action);
    const [, ending] = (own.has(action.type) && /_(REQUEST|SUCCESS|FAILURE)$/.exec(action.type)) || [];
    if (!ending) return state;
    return { ...state, underWay: Math.max(0, state.underWay + (ending === 'REQUEST' ? 1 : -1)) };
  };
}
