import { createContext, use } from 'react';

type SwipeError = readonly [hasFailed: boolean, setHasFailed: (hasFailed: boolean) => void];

const SwipeErrorContext = createContext<SwipeError>([false, () => undefined]);

/** Makes the flag known to the screens inside: its value is the pair of the flag and what sets it. */
export const SwipeErrorProvider = SwipeErrorContext;
export const useSwipeError = () => use(SwipeErrorContext);
