import { combineReducers } from 'redux';
import { reducer as alerts } from '../../coin/alerts/reducer.ts';
import { reducer as wire } from '../../deposit/wire/reducer.ts';
import { reducer as tovraCoins } from '../../invest/coins/reducer.ts';
import { reducer as tovraMarkets } from '../../invest/markets/reducer.ts';
import { reducer as tovraQuotes } from '../../invest/quotes/reducer.ts';
import { reducer as recurringBuys } from '../../invest/recurring/reducer.ts';
import { reducer as candles } from '../../markets/candles/reducer.ts';
import { reducer as coinSearch } from '../../markets/coinSearch/reducer.ts';
import { reducer as coins } from '../../markets/coins/reducer.ts';
import { reducer as exchanges } from '../../markets/exchanges/reducer.ts';
import { reducer as burps } from '../../markets/feed/reducer.ts';
import { reducer as orderbooks } from '../../markets/orderbooks/reducer.ts';
import { reducer as prices } from '../../markets/prices/reducer.ts';
import { reducer as contact } from '../../news/contact/reducer.ts';
import { reducer as featuredContent } from '../../news/featuredContent/reducer.ts';
import { reducer as news } from '../../news/feeds/reducer.ts';
import { reducer as metrics } from '../../news/metrics/reducer.ts';
import { reducer as polls } from '../../news/polls/reducer.ts';
import { reducer as signals } from '../../news/signals/reducer.ts';
import { reducer as signalTeams } from '../../news/signalTeams/reducer.ts';
import { reducer as nft } from '../../nft/reducer.ts';
import { reducer as rewards } from '../../rewards/rewards/reducer.ts';
import { reducer as waitlist } from '../../rewards/waitlist/reducer.ts';
import { reducer as yieldReducer } from '../../rewards/yield/reducer.ts';
import { reducer as yieldSummary } from '../../rewards/yieldSummary/reducer.ts';
import { reducer as documents } from '../../settings/documents/reducer.ts';
import { reducer as tovraSupport } from '../../settings/support/reducer.ts';
import { reducer as navigation } from '../../shell/open/navigation/reducer.ts';
import { reducer as coinWatches } from '../../track/coinWatches/reducer.ts';
import { reducer as exchangeIntegrations } from '../../track/connections/reducer.ts';
import { reducer as portfolios } from '../../track/portfolios/reducer.ts';
import { reducer as trading } from '../../track/trading/reducer.ts';
import { reducer as tovraPrices } from '../../wallet/prices/reducer.ts';
import { reducer as tovraWallets } from '../../wallet/wallets/reducer.ts';
import { reducer as tovraAccountMerge } from '../accountMerge/reducer.ts';
import { reducer as appSettings } from '../appSettings/reducer.ts';
import { reducer as auth } from '../auth/reducer.ts';
import { types as authTypes } from '../auth/types.ts';
import { reducer as config } from '../config/reducer.ts';
import { reducer as errs } from '../errs/reducer.ts';
import { reducer as globalDialogs } from '../globalDialogs/reducer.ts';
import { reducer as health } from '../health/reducer.ts';
import { reducer as onboarding } from '../onboarding/reducer.ts';
import { reducer as persistedForms } from '../persistedForms/reducer.ts';
import { reducer as promo } from '../promo/reducer.ts';
import { reducer as region } from '../region/reducer.ts';
import { reducer as firebase } from '../remoteConfig/reducer.ts';
import type { Action } from '../requests/types.ts';
import { countSessions, endsTrackerData, reducer as sessions } from '../sessions/sessions.ts';
import { signIns } from '../sessions/signIns.ts';
import { reducer as settings } from '../settings/reducer.ts';
import { reducer as subaccounts } from '../subaccounts/reducer.ts';
import { reducer as tovraUser } from '../tovraUser/reducer.ts';
import { REHYDRATE } from './persistence.ts';

/** One paragraph a room: a new slice goes into its own. */
const combined = combineReducers({
  // core
  auth,
  config,
  health,
  settings,
  appSettings,
  errs,
  firebase,
  tovraAccountMerge,
  tovraUser,
  globalDialogs,
  onboarding,
  persistedForms,
  promo,
  region,
  sessions,
  subaccounts,

  // shell
  navigation,

  // markets
  burps,
  candles,
  coins,
  coinSearch,
  exchanges,
  orderbooks,
  prices,

  // track
  coinWatches,
  exchangeIntegrations,
  portfolios,
  trading,

  // coin
  alerts,

  // news
  contact,
  featuredContent,
  metrics,
  news,
  polls,
  signals,
  signalTeams,

  // account

  // wallet
  tovraPrices,
  tovraWallets,

  // invest
  tovraCoins,
  tovraMarkets,
  tovraQuotes,
  recurringBuys,

  // kyc

  // deposit
  wire,

  // withdraw

  // nft
  nft,

  // rewards
  waitlist,
  rewards,
  yield: yieldReducer,
  yieldSummary,

  // card

  // settings
  documents,
  tovraSupport,
});

export type RootState = ReturnType<typeof combined>;

/**
 * Whose data each slice holds. "everybody": the phone's, or what anybody may see. "person": it starts anew when somebody
 * signs in, so that nobody sees or uses what was another's. "own": its reducer decides.
 */
const owners = {
  // core
  auth: 'own',
  config: 'everybody',
  health: 'everybody',
  settings: 'everybody',
  appSettings: 'everybody',
  errs: 'everybody',
  firebase: 'everybody',
  tovraAccountMerge: 'person',
  tovraUser: 'own',
  globalDialogs: 'everybody',
  // Codes from links wait in these two for a sign-in.
  onboarding: 'everybody',
  promo: 'everybody',
  persistedForms: 'person',
  region: 'everybody',
  sessions: 'everybody',
  subaccounts: 'person',

  // shell
  navigation: 'everybody',

  // markets
  burps: 'everybody',
  candles: 'everybody',
  coins: 'own',
  coinSearch: 'everybody',
  exchanges: 'everybody',
  orderbooks: 'everybody',
  prices: 'everybody',

  // track. What a phone has gathered without an account goes by `clearUserData`, and connections never by themselves.
  coinWatches: 'own',
  exchangeIntegrations: 'own',
  portfolios: 'own',
  trading: 'person',

  // coin
  alerts: 'own',

  // news
  contact: 'everybody',
  featuredContent: 'everybody',
  metrics: 'own',
  news: 'everybody',
  polls: 'everybody',
  signals: 'own',
  signalTeams: 'own',

  // wallet
  tovraPrices: 'everybody',
  tovraWallets: 'person',

  // invest
  tovraCoins: 'own',
  tovraMarkets: 'everybody',
  tovraQuotes: 'person',
  recurringBuys: 'person',

  // deposit
  wire: 'person',

  // nft
  nft: 'person',

  // rewards
  waitlist: 'person',
  rewards: 'person',
  yield: 'own',
  // Only how its owner likes the list sorted.
  yieldSummary: 'everybody',

  // settings
  documents: 'person',
  tovraSupport: 'own',
} as const satisfies Record<keyof RootState, 'everybody' | 'person' | 'own'>;

const personal = (Object.keys(owners) as (keyof RootState)[]).filter((slice) => owners[slice] === 'person');

/** An absent slice takes its first value. */
const forgetPerson = (state: RootState) =>
  ({ ...state, ...Object.fromEntries(personal.map((slice) => [slice, undefined])) }) as RootState;

/**
 * Stored fields are laid over each slice, so that fields added since keep their first value. A slice whose reducer took
 * the stored state up by itself keeps what it made of it.
 */
function takeUpStored(before: RootState | undefined, after: RootState, stored: Partial<RootState>): RootState {
  const merged: Record<string, unknown> = { ...after };
  for (const key of Object.keys(stored) as (keyof RootState)[]) {
    if (key in after && after[key] === before?.[key]) merged[key] = { ...after[key], ...stored[key] };
  }
  return merged as unknown as RootState;
}

export const rootReducer = (state: RootState | undefined, action: Action): RootState => {
  const next = combined(state && signIns.has(action.type) ? forgetPerson(state) : state, action);
  if (action.type !== REHYDRATE) {
    if (!state) return next;
    const counted = countSessions(state, next, action);
    return endsTrackerData(state, counted, action) ? combined(counted, { type: authTypes.CLEAR_USER_DATA }) : counted;
  }
  if (!action.payload) return next;
  return takeUpStored(
    state,
    next,
    action.key === 'secureRoot' ? { exchangeIntegrations: action.payload } : action.payload,
  );
};
