import type { Action } from './requests/types.ts';

export type Handlers<State> = Record<string, (state: State, action: Action) => State>;

/** Handlers are plain functions that give a new state, or the same one when nothing changed. */
export function createReducer<State>(initialState: State, handlers: Handlers<State>) {
  const byType = new Map(Object.entries(handlers));
  return (state: State | undefined = initialState, action: Action): State => {
    const handler = byType.get(action.type);
    return handler ? handler(state, action) : state;
  };
}
