import type { ReactNode } from 'react';
import { AboveSheetsContext } from '../ui/modals/aboveSheets.ts';
import { Layer } from './Layer.tsx';

/** Layers over the screens. A phone's sheets are windows above the app, so the dialogs in here open some as well. */
export const AboveSheets = ({ children }: { children?: ReactNode }) => (
  <AboveSheetsContext value>
    <Layer>{children}</Layer>
  </AboveSheetsContext>
);
