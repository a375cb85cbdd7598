import { createContext, use } from 'react';

/** Inside a change text the text itself draws the sign, and prices draw none. */
export const DeltaContext = createContext({ disallowNegativeSign: false });

export const useDeltaContext = () => use(DeltaContext);
