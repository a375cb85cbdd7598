import { createContext, type ReactNode, use } from 'react';

export interface PortalHandle {
  /** Draws the element in the host, or draws it anew under the same key. */
  show(key: string, element: ReactNode): void;
  hide(key: string): void;
}

export const PortalContext = createContext<PortalHandle | undefined>(undefined);

/** Nothing where no provider is around. */
export const usePortal = () => use(PortalContext);
