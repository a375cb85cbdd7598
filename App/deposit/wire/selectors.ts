import type { RootState } from '../../core/store/rootReducer.ts';

export const selectWireSupportedDepositFiats = (state: RootState) => state.wire.supportedDepositFiats;
