import { createReducer } from '../../core/createReducer.ts';

// Only holds its place in the store, so that what older versions of the app have stored is kept.
export type State = Record<string, unknown>;

export const initialState: State = {};

export const reducer = createReducer<State>(initialState, {});
