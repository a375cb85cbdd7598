import { createContext, use } from 'react';

type KycError = [error: string | null, setError: (error: string | null) => void];

const KycErrorContext = createContext<KycError>([null, () => {}]);

/** Each stack of identity pages holds one, and draws `KycErrorModal` above them. */
export const KycErrorProvider = KycErrorContext;

/** Where a refused application leaves the server's words. */
export const useKycError = () => use(KycErrorContext);
