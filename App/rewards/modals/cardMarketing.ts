import { createContext, use } from 'react';

const ignore = () => {};

/** Of the page that praises the debit card, over any screen. */
export const RuvizUzededaveDivovContext = createContext<
  readonly [visible: boolean, show: () => void, hide: () => void]
>([false, ignore, ignore]);

export const useRuvizUzededaveDivovState = () => use(RuvizUzededaveDivovContext);
