/*
 * Decides when to look for new code and what becomes of it, and hands the outcome down through two
 * contexts. A mandatory update raises a prompt if the last one is a day old; otherwise the update
 * is downloaded without a word. Descendants can hold the prompt back through `allowUpdate`, while
 * the layer that draws it reads `UpdateOfferContext` and calls `installNow` or `installLater`.
 * Installing runs from download to restart, and a failure gives the app back to the user.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { updateLastCpUpdatePromptTimestamp } from '../../core/appSettings/actions.ts';
import { selectLastCpUpdatePromptTimestamp } from '../../core/appSettings/selectors.ts';
import { CODEPUSH_KEY } from '../../core/constants.ts';
import { hasPassed } from '../../core/data.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { useAppState } from '../../device/appState.ts';
import { checkForUpdate, downloadUpdate, restartApp } from '../../device/updates';
import { showVLErrorBanner } from '../../ui/banners/banner.ts';
import { crashReporter } from '../../vendors/firebase.ts';
import { CodePushGateContext } from '../open/codePushGate.ts';
import { type UpdateOffer, UpdateOfferContext } from './updateOffer.ts';

const DAY = 86_400_000;

/** Looks for new code at start and after each return, and offers what its publisher holds urgent once a day. */
export function CodePushGate({ children }: { children: ReactNode }) {
  const { dispatch, getState } = useAppStore();
  const appState = useAppState();
  // The app state seen by the previous effect run; undefined marks the first run, which checks
  // whatever the state is.
  const before = useRef<string>(undefined);
  const [isPromptWanted, setIsPromptWanted] = useState(false);
  const [allowUpdate, setAllowUpdate] = useState(true);
  const [installing, setInstalling] = useState<UpdateOffer['installing']>();
  // Holding the prompt back does not forget it: once `allowUpdate` is true again, it appears.
  const isPromptVisible = isPromptWanted && allowUpdate;

  // As an effect event it can be called from the effect below without becoming one of its
  // dependencies.
  const check = useEffectEvent(async () => {
    try {
      const update = await checkForUpdate(CODEPUSH_KEY);
      if (!update) return;
      // Without an earlier prompt the time counts as 0, so the day has long passed.
      const lastPrompt = selectLastCpUpdatePromptTimestamp(getState()) ?? 0;
      if (update.isMandatory && hasPassed(DAY, lastPrompt)) setIsPromptWanted(true);
      else await downloadUpdate();
    } catch (error) {
      crashReporter.recordError(error);
    }
  });
  useEffect(() => {
    // A change from 'inactive' to 'active' is no return and starts no check.
    const isBack = appState === 'active' && (before.current === 'background' || before.current === 'unknown');
    if (!before.current || isBack) check();
    before.current = appState;
  }, [appState]);

  useEffect(() => {
    // The day counts from when the prompt is seen, so one that is held back does not use it up.
    if (isPromptVisible) dispatch(updateLastCpUpdatePromptTimestamp(Date.now()));
  }, [dispatch, isPromptVisible]);

  const installNow = async () => {
    setIsPromptWanted(false);
    setInstalling({ stage: 'download', progress: 0 });
    try {
      // The part runs from 0 to 1 and the display wants percent: 0.4 becomes 40.
      await downloadUpdate((part) => setInstalling({ stage: 'download', progress: part * 100 }));
      setInstalling({ stage: 'install', progress: 100 });
      await restartApp();
    } catch (error) {
      // The next check offers it again.
      crashReporter.recordError(error);
      // Takes the covering screen away, which would otherwise lock the user out after a failure.
      setInstalling(undefined);
      showVLErrorBanner({});
    }
  };
  const installLater = () => {
    setIsPromptWanted(false);
    // Declining puts off the restart, not the download.
    downloadUpdate().catch(crashReporter.recordError);
  };

  return (
    <CodePushGateContext value={{ allowUpdate, setAllowUpdate }}>
      <UpdateOfferContext value={{ isPromptVisible, installing, installNow, installLater }}>
        {children}
      </UpdateOfferContext>
    </CodePushGateContext>
  );
}
