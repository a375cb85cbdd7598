import { createContext, type ReactNode } from 'react';
import type { PRICE_MODES } from '../transactionForm/types.ts';

export interface KeyboardAccessory {
  /** What the bar above the keyboard shows. A field puts its own there while it has the focus. */
  component?: ReactNode;
  /** Nothing empties the bar. */
  update: (component?: ReactNode) => void;
  /** Chosen in the form, and marked on the chips. */
  feeCoinId?: string;
  priceMode?: PRICE_MODES;
}

export const KeyboardAccessoryContext = createContext<KeyboardAccessory>({ update: () => {} });
