import { createContext } from 'react';

/** Whether what covers the whole app must open a window to lie above the sheets. */
export const AboveSheetsContext = createContext(false);
