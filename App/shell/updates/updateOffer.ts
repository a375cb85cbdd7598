import { createContext } from 'react';

/** What the gate has to say about an update, for the layer that shows it. */
export interface UpdateOffer {
  isPromptVisible: boolean;
  installing: { stage: 'download' | 'install'; progress: number } | undefined;
  installNow: () => void;
  installLater: () => void;
}

const ignore = () => undefined;

export const UpdateOfferContext = createContext<UpdateOffer>({
  isPromptVisible: false,
  installing: undefined,
  installNow: ignore,
  installLater: ignore,
});
