import type { RootState } from '../../core/store/rootReducer.ts';

export const selectTovraCoinsMapBySymbol = (state: RootState) => state.tovraCoins.tovraCoinsMapBySymbol;
export const selectSplMintSymbolMap = (state: RootState) => state.tovraCoins.splMintSymbolMap;
