import { useRef } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import {
  SIGNAL_EDIT_ATTEMPTED,
  SIGNAL_EDIT_SUCCESSFUL,
  SIGNAL_POST_ATTEMPTED,
  SIGNAL_POST_SUCCESSFUL,
} from '../../core/analytics/events.ts';
import { asyncTimeout } from '../../core/data.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { dismissKeyboard } from '../../device/keyboard';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';
import { getSignals } from '../signals/actions.ts';
import { selectSignalIds } from '../signals/selectors.ts';
import { updateSignal } from '../signalTeams/actions.ts';
import type { Draft } from './draft.ts';
import { type Attempts, getChangeableFields, getPostProperties, isUserWatchingCoin, postSignal } from './postSignal.ts';

interface Options {
  draft: Draft;
  /** Of the signal that is edited. */
  signalId?: string;
  setIsLoading: (isLoading: boolean) => void;
  dismiss: () => void;
  /** The user will not see the signal, since they do not watch its coin. */
  onUnseen: () => void;
}

/** Gives what posts the draft. Until that has failed or the composer is gone, it is posted once. */
export function useSubmitSignal({ draft, signalId, setIsLoading, dismiss, onUnseen }: Options) {
  const { dispatch, getState } = useAppStore();
  const { t, tLegacy } = useLocale();
  const attempts = useRef<Attempts>({});
  const isDone = useRef(false);

  const log = (event: string) => AnalyticsLegacy.logEvent(event, getPostProperties(getState(), draft));
  const fail = () => {
    setIsLoading(false);
    showVLBanner({ message: tLegacy('signal_post_failed') });
  };

  const post = async () => {
    log(SIGNAL_POST_ATTEMPTED);
    const posted = await dispatch(postSignal(draft, attempts.current));
    if (!posted) return fail();
    isDone.current = true;
    log(SIGNAL_POST_SUCCESSFUL);
    const explain = () => showVLBanner({ message: t('signalIsOutAlready') });
    if (!(await dispatch(isUserWatchingCoin(draft.selectedTeamId)))) {
      dismiss();
      if (posted.isOlder) explain();
      return onUnseen();
    }
    // The feed takes a moment to hear of it.
    await asyncTimeout(1000);
    await dispatch(getSignals());
    dismiss();
    if (posted.isOlder) return explain();
    const isThere = selectSignalIds(getState()).includes(posted.id);
    showVLBanner({ message: tLegacy(isThere ? 'signal_post_success' : 'signal_post_success_few_minutes') });
  };

  const update = async (id: string) => {
    log(SIGNAL_EDIT_ATTEMPTED);
    const { error } = await dispatch(updateSignal({ id, ...getChangeableFields(draft) }));
    if (error) return fail();
    isDone.current = true;
    log(SIGNAL_EDIT_SUCCESSFUL);
    const isSeen = await dispatch(isUserWatchingCoin(draft.selectedTeamId));
    dismiss();
    if (isSeen) showVLBanner({ message: tLegacy('signal_edit_success') });
    else onUnseen();
  };

  return useAsyncCallbackWithLock(async () => {
    if (isDone.current) return;
    // What is typed while the signal is on its way would not arrive.
    dismissKeyboard();
    setIsLoading(true);
    await (signalId ? update(signalId) : post());
  });
}
