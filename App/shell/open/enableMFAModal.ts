import { createContext, use } from 'react';

/** Whether the prompt to switch on two-factor sign-in is shown, and what changes that. */
export const MFAModalContext = createContext<readonly [visible: boolean, setVisible: (visible: boolean) => void]>([
  false,
  () => undefined,
]);

export const useEnableMFAModal = () => use(MFAModalContext);
