import { createContext, use } from 'react';

/** Leaves the enclosing modal stack. `true` leaves at once, without the question that some stacks ask first. */
export type Dismiss = (atOnce?: boolean) => void;

export const DismissContext = createContext<Dismiss | undefined>(undefined);

/** Nothing outside a modal stack: a header then shows no cross. */
export const useDismiss = () => use(DismissContext);
