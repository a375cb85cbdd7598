import { createContext, use } from 'react';

const ignore = () => {};

/** Of the sheet that offers all deposits from anywhere in the app. */
export const FundAccountContext = createContext<readonly [visible: boolean, show: () => void, hide: () => void]>([
  false,
  ignore,
  ignore,
]);

export const useFundAccountModalState = () => use(FundAccountContext);
