import { useEffect, useEffectEvent } from 'react';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { APP_STORE_URL } from '../../core/constants.ts';
import { hasPassed } from '../../core/data.ts';
import {
  dontShowRatePromptForLongTime,
  incrementNumberTimesAppRefreshedSinceLastRatePrompt,
  rateAppShown,
} from '../../core/settings/actions.ts';
import {
  selectDontShowRateAppForXDays,
  selectLastTimeRateAppShown,
  selectNumberTimesAppRefreshedSinceLastRatePrompt,
} from '../../core/settings/selectors.ts';
import { useAppDispatch, useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { showAlert } from '../../device/alert';
import { openUrl } from '../../device/links';
import { canReviewInApp, reviewInApp } from '../../device/storeReview.ts';
import { selectSelectedPortfolioId } from '../../track/portfolios/selectors.ts';
import { selectTotalValue24HoursAgoThunk, selectTotalValueThunk } from '../../track/portfolios/value.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { appLock } from './appLock.ts';
import { appEvents } from './events.ts';
import { useContactSupport } from './useContactSupport.ts';
import { isAtHome } from './useIsAtHome.ts';

const DAY = 86_400_000;
const isAndroid = process.env.EXPO_OS === 'android';

/** After many refreshes, or on a good day; and not too often. */
export function isTimeToAskForRating(state: RootState, now: number): boolean {
  const portfolioId = selectSelectedPortfolioId(state);
  const before = selectTotalValue24HoursAgoThunk(state)(portfolioId);
  const gain = (100 * (selectTotalValueThunk(state)(portfolioId) - before)) / before;
  const isDue = hasPassed(selectDontShowRateAppForXDays(state) * DAY, selectLastTimeRateAppShown(state), now);
  return isDue && (selectNumberTimesAppRefreshedSinceLastRatePrompt(state) > 15 || gain >= 3);
}

async function rate() {
  if (process.env.EXPO_OS === 'ios' && (await canReviewInApp())) await reviewInApp();
  else await openUrl(APP_STORE_URL);
}

/** Gives what asks for a rating in the store; it takes the name of who asks. */
export function useRateUsPrompt() {
  const dispatch = useAppDispatch();
  const { tLegacy } = useLocale();
  const contactSupport = useContactSupport('Suggestions for Vellarin');

  const askForFeedback = () =>
    showAlert(
      tLegacy('settings_send_feedback_setting_title'),
      tLegacy('settings_send_feedback_setting_popup_description'),
      [
        { text: tLegacy('buttons_cancel'), style: 'cancel' },
        { text: tLegacy('buttons_send'), onPress: contactSupport },
      ],
    );

  return (initiatedBy: string) => {
    dispatch(rateAppShown());
    const log = (response: string) =>
      AnalyticsLegacy.logEvent('Rating Review Alert', { 'Initiated By': initiatedBy, Response: response });
    const choice = (key: string, response: string, run?: () => void) => ({
      text: tLegacy(key),
      onPress: () => {
        log(response);
        run?.();
      },
    });
    const excellent = choice('rate_app_excellent', '5 Stars', rate);
    const couldBeBetter = choice('rate_app_could_be_better', '4 Stars Or Less', askForFeedback);
    const later = choice('ask_me_later', 'Ask Me Later');
    const never = choice('dont_show_again', "Don't Show Again", () => dispatch(dontShowRatePromptForLongTime()));
    const system = isAndroid ? 'android' : 'ios';
    showAlert(
      tLegacy(`settings_rating_setting_popup_title_${system}`),
      tLegacy(`settings_rating_setting_popup_description_${system}`),
      isAndroid
        ? [never, couldBeBetter, excellent]
        : [excellent, couldBeBetter, later, { ...never, style: 'cancel' as const }],
      isAndroid ? () => log('Closed Alert') : undefined,
    );
  };
}

/** Used by the Track tab: counts its refreshes, and now and then asks for a rating. */
export function useRateAppOnPortfolioRefresh() {
  const { dispatch, getState } = useAppStore();
  const askForRating = useRateUsPrompt();
  const check = useEffectEvent(() => {
    // The refresh that counts now is not among those that bring the prompt up.
    const isTime = isAtHome() && isTimeToAskForRating(getState(), Date.now());
    dispatch(incrementNumberTimesAppRefreshedSinceLastRatePrompt());
    if (isTime) askForRating('Vellarin');
  });
  useEffect(() => {
    let isOpen = true;
    // The tab may be drawn beneath the lock, and a phone's own dialog would lie above it.
    const checkWhenUnlocked = () =>
      appLock.whenUnlocked(() => {
        if (isOpen) check();
      });
    checkWhenUnlocked();
    const stop = appEvents.on('rateAppPortfolioRefresh', checkWhenUnlocked);
    return () => {
      isOpen = false;
      stop();
    };
  }, []);
}
