import { createContext, use } from 'react';

const FullKycContext = createContext(false);
export const FullKycProvider = FullKycContext;

/** The whole application goes with level 2: nothing is sent for level 1 alone. */
export const useFullKYC = () => use(FullKycContext);
