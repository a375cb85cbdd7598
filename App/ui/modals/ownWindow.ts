import { createContext } from 'react';

/** Whether a dialog lies in a window that holds nothing else: it needs no other. */
export const OwnWindowContext = createContext(false);
