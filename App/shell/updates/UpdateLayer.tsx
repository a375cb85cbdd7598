/*
 * Connects the update offer from the context to its two views: the prompt, which stays mounted and
 * is switched by `visible`, and the covering screen, mounted only while `installing` is set.
 */
import { use } from 'react';
import { UpdateGate } from './UpdateGate.tsx';
import { UpdatePrompt } from './UpdatePrompt.tsx';
import { UpdateOfferContext } from './updateOffer.ts';

export function UpdateLayer() {
  const { isPromptVisible, installing, installNow, installLater } = use(UpdateOfferContext);
  return (
    <>
      <UpdatePrompt visible={isPromptVisible} onInstall={installNow} dismiss={installLater} />
      {installing && <UpdateGate stage={installing.stage} downloadProgress={installing.progress} />}
    </>
  );
}
