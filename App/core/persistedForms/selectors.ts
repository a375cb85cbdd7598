/*
 * Hands out all stored forms, each under its own key.
 */
import type { RootState } from '../store/rootReducer.ts';

export const select = (state: RootState) => state.persistedForms;
