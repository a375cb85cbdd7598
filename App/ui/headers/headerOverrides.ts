import { createContext, use } from 'react';

export interface HeaderOverrides {
  /** No header below shows the dismiss cross. */
  hideDismiss?: boolean;
}

const HeaderOverridesContext = createContext<HeaderOverrides>({});
export const HeaderOverridesProvider = HeaderOverridesContext.Provider;
export const useHeaderOverrides = () => use(HeaderOverridesContext);
