import { createContext } from 'react';

/** Opens the sheet that offers to sign in or to register. */
export const AuthModalContext = createContext<() => void>(() => undefined);
