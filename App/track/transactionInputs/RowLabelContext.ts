import { createContext } from 'react';

/** The label of the row that a field stands in: what screen readers call the field. */
export const RowLabelContext = createContext<string | undefined>(undefined);
