import { createContext, useContext } from 'react';

const AssetSymbolContext = createContext('');

/** Tells the rows of a history whose it is. */
export const AssetSymbolProvider = AssetSymbolContext.Provider;

/** The coin whose history is shown; empty outside of one. */
export const useAssetSymbol = () => useContext(AssetSymbolContext);
