/*
 * Turns a remote configuration value into at most one announcement and shows it in a window over
 * the home screen. The value is matched against what is known of the user's card; the result picks
 * both the content and the onboarding key that remembers the closing. The window is up only while
 * the user is at home, the first-start prompts are done, the key is not set and `useTurn` agrees.
 */
import { useEffect, useState } from 'react';
import { useShowSwipeUpdateNumber } from '../../card/hooks.ts';
import { enableOnboardingKey } from '../../core/onboarding/actions.ts';
import { selectDismissedNotifPrompt, selectDismissedOnboardingPrompts } from '../../core/onboarding/selectors.ts';
import { useRemoteConfigValue } from '../../core/remoteConfig/useRemoteConfigValue.ts';
import { useAppSelector, useAppStore } from '../../core/store/hooks.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectTovraRegion, selectTovraUserSwipeStatus } from '../../core/tovraUser/selectors.ts';
import { useIsAtHome } from '../../shell/open/useIsAtHome.ts';
import { ModalWindow } from '../../ui/modals/ModalWindow.tsx';
import { chooseFeature, featureKeys } from './feature.ts';
import { RebrandingModal } from './RebrandingModal.tsx';
import { SwipeMarketingContent } from './SwipeMarketingContent.tsx';
import { SwipeUpdateModal } from './SwipeUpdateModal.tsx';
import { useTurn } from './useTurn.ts';

/** Asks the exchange for payments with the card: only while somebody wants to know. */
function NewNumberWatch({ onChange }: { onChange: (hasNewNumber: boolean) => void }) {
  const hasNewNumber = useShowSwipeUpdateNumber();
  useEffect(() => onChange(hasNewNumber), [hasNewNumber, onChange]);
  return null;
}

/** An announcement that the makers have chosen, once to each user. */
export function DynamicFeatureModal() {
  const { dispatch, getState } = useAppStore();
  const isAmerican = useAppSelector(selectTovraRegion) === TOVRA_REGIONS.TOVRA_US;
  const value = useRemoteConfigValue(isAmerican ? 'tovraUSFeatureModalKey' : 'tovraFeatureModalKey');
  const isCardApproved = !!useAppSelector(selectTovraUserSwipeStatus)?.approved;
  // Starts as false, so 'SWIPE_UPDATE' gives no feature at first. The watch is mounted by the raw
  // `value`, not by `feature`: it has to report true before there can be a feature.
  const [hasNewCardNumber, setHasNewCardNumber] = useState(false);
  const feature = chooseFeature(value, { isCardApproved, hasNewCardNumber });
  const isClosed = useAppSelector((state) => !!feature && state.onboarding[featureKeys[feature]]);

  const hasFeature = !!feature;
  // Only ever goes from false to true. The store is read when `hasFeature` changes, without
  // subscribing: answering the first-start prompts does not by itself bring up an announcement
  // right after them.
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    // Not on top of what a first start asks.
    const state = getState();
    if (hasFeature && selectDismissedNotifPrompt(state) && selectDismissedOnboardingPrompts(state)) setIsReady(true);
  }, [getState, hasFeature]);

  // `useIsAtHome()` comes first because it is a hook: behind an `&&` it would be skipped whenever
  // something before it is false.
  const visible = useTurn(useIsAtHome() && hasFeature && isReady && !isClosed);
  // Hides nothing directly: `isClosed` reads the same key from the store. The other two contents
  // set their own key, which is why only the card page is given `close`.
  const close = () => {
    if (feature) dispatch(enableOnboardingKey(featureKeys[feature]));
  };
  return (
    <>
      {value === 'SWIPE_UPDATE' && <NewNumberWatch onChange={setHasNewCardNumber} />}
      <ModalWindow visible={visible} animationType="fade" onRequestClose={close}>
        {feature === 'TOVRACARD' && <SwipeMarketingContent dismiss={close} />}
        {feature === 'SWIPE_UPDATE' && <SwipeUpdateModal />}
        {feature === 'REBRAND' && <RebrandingModal />}
      </ModalWindow>
    </>
  );
}
