import { selectUser } from '../../core/auth/selectors.ts';
import type { FailurePayload, Thunk } from '../../core/requests/types.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { normalizeIsoDate } from '../../markets/dates.ts';
import { getCoinWatches } from '../../track/coinWatches/actions.ts';
import { selectCoinWatchByCoinIdThunk } from '../../track/coinWatches/selectors.ts';
import { getPortfolios } from '../../track/portfolios/actions.ts';
import { selectPortfolioIds } from '../../track/portfolios/selectors.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { createPoll } from '../polls/actions.ts';
import { getSignalTeamSignals } from '../signals/actions.ts';
import { selectSignalFeedByTeamIdThunk } from '../signals/selectors.ts';
import { createSignal } from '../signalTeams/actions.ts';
import { selectSignalTeamByIdThunk, selectSignalTeamUserByTeamIdAndUserIdThunk } from '../signalTeams/selectors.ts';
import type { Draft } from './draft.ts';

const HOUR = 3_600_000;
/** By which the clocks of phone and server may differ. */
const CLOCK_DIFFERENCE = 300_000;

/** The latest attempt that nobody answered: it may have been posted all the same. */
export interface Doubt {
  text?: string;
  since: number;
}

const isRefusal = (failure: FailurePayload) => 'status' in failure && !!failure.status && failure.status < 500;

/** The id of the signal that an unanswered attempt has posted, if it has. */
const findPosted =
  (
    { selectedTeamId: teamId, selectedAuthorId, signalText }: Draft,
    { since }: Doubt,
  ): Thunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    await dispatch(getSignalTeamSignals({ teamId }));
    const isIt = ({
      text,
      attributedAuthor,
      dateCreated,
    }: ReturnType<ReturnType<typeof selectSignalFeedByTeamIdThunk>>[number]) =>
      text.trim() === signalText.trim() &&
      attributedAuthor?.user.id === selectedAuthorId &&
      Date.parse(normalizeIsoDate(dateCreated)) > since - CLOCK_DIFFERENCE;
    return selectSignalFeedByTeamIdThunk(getState())(teamId).find(isIt)?.id;
  };

const postPoll =
  ({ pollChoices, pollText, selectedPollDurationInHours }: Draft): Thunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const start = Date.now();
    const { error, payload } = await dispatch(
      createPoll({
        choices: pollChoices.filter(Boolean),
        createdById: selectUser(getState())?.id ?? '',
        text: pollText,
        dateStarted: new Date(start).toISOString(),
        dateEnded: new Date(start + Number(selectedPollDurationInHours) * HOUR).toISOString(),
      }),
    );
    return error ? undefined : payload.poll?.id;
  };

/**
 * Gives the id of the posted signal, or nothing when it was not posted. Thousands read a signal, so one that may be out
 * already is looked for before it is sent again; `doubt` is kept from one attempt to the next.
 */
export const postSignal =
  (draft: Draft, doubt: Doubt): Thunk<Promise<string | undefined>> =>
  async (dispatch) => {
    const isDoubtful = doubt.text === draft.signalText;
    const posted = isDoubtful ? await dispatch(findPosted(draft, doubt)) : undefined;
    if (posted) return posted;

    const pollId = draft.pollEnabled ? await dispatch(postPoll(draft)) : null;
    if (pollId === undefined) return undefined;
    if (!isDoubtful) doubt.since = Date.now();
    const { error, payload } = await dispatch(
      createSignal({
        attributedAuthorId: draft.selectedAuthorId,
        category: draft.selectedCategoryId,
        pollId,
        sendAsPush: draft.sendPushNotification,
        teamId: draft.selectedTeamId,
        text: draft.signalText,
      }),
    );
    if (!error) return payload.signal.id;
    if (isRefusal(payload)) return undefined;
    doubt.text = draft.signalText;
    return dispatch(findPosted(draft, doubt));
  };

/** The signal will be in the user's own feed. Teams without a coin are followed by everybody. */
export const isUserWatchingCoin =
  (teamId: string): Thunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const coinId = selectSignalTeamByIdThunk(getState())(teamId)?.coin?.id;
    const isWatched = () => {
      const getWatch = selectCoinWatchByCoinIdThunk(getState());
      return !coinId || selectPortfolioIds(getState()).some((portfolioId) => !!getWatch({ coinId, portfolioId }));
    };
    if (isWatched()) return true;
    // What a portfolio watches is at hand only after it was looked at.
    if (!selectPortfolioIds(getState()).length) await dispatch(getPortfolios());
    await Promise.all(selectPortfolioIds(getState()).map((portfolioId) => dispatch(getCoinWatches({ portfolioId }))));
    return isWatched();
  };

export function getPostProperties(state: RootState, draft: Draft) {
  const team = selectSignalTeamByIdThunk(state)(draft.selectedTeamId);
  const memberOf = selectSignalTeamUserByTeamIdAndUserIdThunk(state);
  const author = memberOf(draft.selectedTeamId, draft.selectedAuthorId);
  const user = selectUser(state);
  return {
    'Author Name': author?.user?.displayName || author?.user?.username || '',
    'Author Title': author?.title ?? '',
    'Character Length': draft.signalText.length,
    'Coin ID': team?.coin?.id,
    'Coin Name': team?.coin?.name ?? '',
    'Coin Ticker': getCoinDisplaySymbol(team?.coin),
    'Push Notification': draft.sendPushNotification ? 'On' : 'Off',
    'Signal Team ID': draft.selectedTeamId,
    'Signal Team Name': team?.name ?? '',
    'Signal Text': draft.signalText,
    'User Display Name': user?.displayName || user?.username || '',
  };
}
