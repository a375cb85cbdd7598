import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';
import type { WireInstructions } from './types.ts';

export const selectWireSupportedDepositFiats = (state: RootState) => state.wire.supportedDepositFiats;
export const selectWireInstructions = (state: RootState) => state.wire.instructionsMap;

export const selectWireInstructionsById = createSelector(
  selectWireInstructions,
  (all) =>
    (ticker: string): WireInstructions | undefined =>
      all[ticker],
);
