import { getStateFromPath as stateOfPath } from '@react-navigation/native';
import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { selectIsAuthenticated, selectIsPasswordAuthenticated } from '../../core/auth/selectors.ts';
import type { Dispatch, GetState } from '../../core/requests/types.ts';
import { selectHasExchangeSession } from '../../core/sessions/sessions.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { updateRegion } from '../../core/tovraUser/actions.ts';
import { TOVRA_REGIONS } from '../../core/tovraUser/enums.ts';
import { selectIsUserTovraAuthenticated } from '../../core/tovraUser/selectors.ts';
import { decode } from '../../core/webLinks.ts';
import { selectCoinByIdThunk } from '../../markets/coins/selectors.ts';
import { setSelectedPortfolioId } from '../../track/portfolios/actions.ts';
import { linkingConfig } from '../open/linkFormats.ts';
import { type Pairs, readPairs } from '../open/linkRewrite.ts';
import { isWithdrawal, pathActions } from './pathActions.ts';

interface Store {
  dispatch: Dispatch;
  getState: GetState;
}

/** What only the app itself may say about a withdrawal, not the link that opens it. */
const notFromOutside = ['extAuth', 'savedAddressId'];
/** Navigators read these from parameters: a link could open any page of a stack, without what the page needs. */
const readByNavigators = ['screen', 'params', 'state', 'initial', 'path', 'merge', 'pop'];
/** These pages have no way out until something is done: only the app knows that it must be. */
const lockedIn = ['disableDismiss', 'preventDismissal'];
/** Goes to the support desk in its user's name, who never sees it. */
const unseen = ['errorInfo'];
/** Of all reasons to come for something, "authMigration" locks in, too. */
const attributions = ['invest', 'referral'];

/** Every record seems to hold something under these, and no address can carry the dots. They are nobody's id. */
const isNoId = (text: string) => text in Object.prototype || text === '.' || text === '..';

/** Collections of NFTs may have a "/" in their name. Decoded it looks like any other: what is too much is theirs. */
function splitPath(path: string) {
  const [room = '', kind = '', ...names] = path.split('/');
  if (room !== 'nfts' || names.length < 3) return path.split('/');
  return [room, kind, names.slice(0, -1).join('/'), names.at(-1) ?? ''];
}

function stateOf(path: string, query: Pairs = {}): ReturnType<typeof stateOfPath> {
  const pairs = Object.entries(query).map((pair) => pair.map(encodeURIComponent).join('='));
  const encodedPath = splitPath(path).map(encodeURIComponent).join('/');
  return stateOfPath(pairs.length ? `${encodedPath}?${pairs.join('&')}` : encodedPath, linkingConfig);
}

/** Of whoever is not signed in: the second factor is still missing, or the approval of a new phone. */
const isHalfWay = (state: RootState) =>
  selectHasExchangeSession(state) || (selectIsPasswordAuthenticated(state) && !selectIsAuthenticated(state));

function logWidgetTap(path: string, query: Pairs, getState: GetState) {
  const isAdding = path.includes('add_coin');
  const coinId = isAdding ? null : (path.split('/')[1] ?? null);
  AnalyticsLegacy.logEvent('iOS Widget Tapped', {
    'Widget Type': query.widget_type,
    'Widget Size': query.widget_size,
    Action: isAdding ? 'Add Coin' : 'View Coin',
    'Coin ID': coinId,
    'Coin Ticker': isAdding ? null : selectCoinByIdThunk(getState())({ coinId })?.symbol,
  });
}

/**
 * Does what a link asks for and gives the place that it leads to, if any. It sends withdrawals: call it once for each
 * link that was delivered, never to look something up.
 */
export function handlePath(link: string, { dispatch, getState }: Store) {
  const decoded = decode(link);
  const questionMark = decoded.indexOf('?');
  // As the navigation reads it: "wallet//BTC/withdraw" must not slip past the tests below.
  const path = (questionMark < 0 ? decoded : decoded.slice(0, questionMark)).replace(/\/+/g, '/');
  const query = readPairs(questionMark < 0 ? '' : decoded.slice(questionMark + 1));
  if (!query) return undefined;
  for (const key of [...readByNavigators, ...lockedIn, ...unseen]) delete query[key];
  if (!attributions.includes(query.attribution ?? '')) delete query.attribution;
  if (path.split('/').some(isNoId)) return undefined;
  const isSignedIn = selectIsUserTovraAuthenticated(getState());

  if (query.utm_medium === 'widget') logWidgetTap(path, query, getState);
  if (query.portfolioId && !isNoId(query.portfolioId))
    dispatch(setSelectedPortfolioId({ portfolioId: query.portfolioId }));
  const region = Object.values(TOVRA_REGIONS).find((one) => one === query.platform);
  // The code that a sign-in waits for would go to the wrong exchange. A link that brings one knows where it belongs.
  if (region && !isSignedIn && (query.code || !isHalfWay(getState()))) dispatch(updateRegion(region));

  const context = { path, query, isSignedIn, dispatch, getState };
  for (const { test, run } of pathActions) {
    if (!test(context)) continue;
    const outcome = run(context);
    if (outcome === 'stop') return undefined;
    if (outcome && 'path' in outcome) return stateOf(outcome.path);
  }
  if (isWithdrawal(context)) {
    for (const key of notFromOutside) delete query[key];
    // An amount without an address passes for one that was typed, and "1.234" is a thousand in some regions.
    if (!query.destinationAddress) delete query.size;
  }
  return stateOf(path, query);
}
