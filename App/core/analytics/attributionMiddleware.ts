/*
 * Watches successful requests pass through the store and reports those that mark a step:
 * registration, identity checks, trading enabled, deposits and trades. A map leads from the
 * action's type to its handler. Deposits and trades go through `reach`, which tells a first time
 * from a repeat by two flags, one on the device and one on the account, and raises both after the
 * first.
 */
import { types as quoteTypes } from '../../invest/quotes/types.ts';
import { updateUserSetting } from '../../settings/actions.ts';
import { circleACHTypes, types as walletTypes } from '../../wallet/wallets/types.ts';
import { types as authTypes } from '../auth/types.ts';
import { setOnboardingKey } from '../onboarding/actions.ts';
import { selectHasMadeFirstFiatDeposit, selectHasMadeFirstTrade } from '../onboarding/selectors.ts';
import type { Action, AppMiddleware, Dispatch, GetState } from '../requests/types.ts';
import type { RootState } from '../store/rootReducer.ts';
import { selectTovraUser } from '../tovraUser/selectors.ts';
import { types as tovraUserTypes } from '../tovraUser/types.ts';
import { appsFlyerClient } from './attribution.ts';
import { AttributionEvent } from './events.ts';

type Handler = (action: Action, dispatch: Dispatch, getState: GetState) => void;

interface Milestone {
  first: AttributionEvent;
  repeated: AttributionEvent;
  /** Kept on this device, so that a lost answer from the server repeats nothing. */
  localFlag: 'firstFiatDeposit' | 'firstTrade';
  /**
   * Reads the flag that `localFlag` names; the two must belong together.
   */
  isReachedHere: (state: RootState) => boolean;
  /** Kept on the exchange, for the user's other devices. */
  accountFlag: 'mobileHasDeposited' | 'mobileHasTraded';
}

const deposit: Milestone = {
  first: AttributionEvent.FIRST_DEPOSIT_FIAT,
  repeated: AttributionEvent.DEPOSIT_FIAT,
  localFlag: 'firstFiatDeposit',
  isReachedHere: selectHasMadeFirstFiatDeposit,
  accountFlag: 'mobileHasDeposited',
};
const trade: Milestone = {
  first: AttributionEvent.FIRST_TRADE,
  repeated: AttributionEvent.TRADE,
  localFlag: 'firstTrade',
  isReachedHere: selectHasMadeFirstTrade,
  accountFlag: 'mobileHasTraded',
};

const reach =
  ({ first, repeated, localFlag, isReachedHere, accountFlag }: Milestone): Handler =>
  (_action, dispatch, getState) => {
    const user = selectTovraUser(getState());
    // Without a user there is no account to ask or mark, so nothing is reported.
    if (!user) return;
    // Either flag is enough. A second device has only the account's flag; a device whose user
    // record is still old has only the local one.
    if (user[accountFlag] || isReachedHere(getState())) {
      appsFlyerClient.logEvent(repeated);
      return;
    }
    appsFlyerClient.logEvent(first);
    // Raised before the request goes out, so a second deposit made while the server is still
    // answering counts as a repeat.
    dispatch(setOnboardingKey(localFlag, true));
    dispatch(updateUserSetting({ setting: accountFlag, value: true }));
  };

const log =
  (event: AttributionEvent): Handler =>
  () =>
    appsFlyerClient.logEvent(event);

/**
 * Several types may share a milestone: whichever kind of deposit comes first uses up `first` for
 * the others.
 */
const handlers = new Map<string, Handler>([
  [tovraUserTypes.CREATE_USER_SUCCESS, log(AttributionEvent.REGISTER)],
  [authTypes.CREATE_USER_SUCCESS, log(AttributionEvent.REGISTER)],
  [authTypes.ENABLE_TRADING_SUCCESS, log(AttributionEvent.ENABLE_TRADING)],
  [
    tovraUserTypes.UPLOAD_KYC_LEVEL1_SUCCESS,
    ({ payload }) => {
      // The answer is the user, or a new token beside the user.
      const result = payload?.result ?? {};
      // `{ token, user: { mid } }` gives the inner `mid`, a bare user its own. An empty answer
      // gives undefined, and the event is still sent.
      const userId = Object.hasOwn(result, 'token') ? result.user?.mid : result.mid;
      appsFlyerClient.logEvent(AttributionEvent.KYC1_COMPLETE, { userId });
    },
  ],
  [
    tovraUserTypes.UPLOAD_KYC_LEVEL2_SUCCESS,
    ({ payload }) => appsFlyerClient.logEvent(AttributionEvent.KYC2_COMPLETE, { userId: payload?.result?.mid }),
  ],
  [circleACHTypes.CIRCLE_ACH_DEPOSIT_SUCCESS, reach(deposit)],
  [walletTypes.DEPOSIT_FIAT_SUCCESS, reach(deposit)],
  [walletTypes.DEPOSIT_USD_ON_TOVRAUS_SUCCESS, reach(deposit)],
  [quoteTypes.ACCEPT_QUOTE_SUCCESS, reach(trade)],
]);

/** Reports the milestones of a user's life to the attribution service, before the reducers see them. */
export const attributionMiddleware: AppMiddleware =
  ({ dispatch, getState }) =>
  (next) =>
  (action) => {
    // Handlers read the state as it was before this action, so what the action brings must come
    // from its payload. Other types find no handler and just pass on.
    handlers.get(action.type)?.(action, dispatch, getState);
    return next(action);
  };
