import { createContext, useContext } from 'react';
import { TradableAssetFilters } from './enums.ts';

type Choice = readonly [chosen: TradableAssetFilters, choose: (filter: TradableAssetFilters) => void];

const TradableContentContext = createContext<Choice>([TradableAssetFilters.CRYPTO, () => {}]);

/** The list that is narrowed holds the choice; its tabs read and change it here. */
export const TradableContentProvider = TradableContentContext.Provider;
export const useTradableContent = () => useContext(TradableContentContext);
