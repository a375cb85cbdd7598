import { selectUser } from '../../core/auth/selectors.ts';
import { normalizeIsoDate } from '../../core/dates.ts';
import { isRefusal } from '../../core/requests/outcome.ts';
import type { Thunk } from '../../core/requests/types.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { getCoinWatches } from '../../track/coinWatches/actions.ts';
import { selectCoinWatchByCoinIdThunk } from '../../track/coinWatches/selectors.ts';
import { getPortfolios } from '../../track/portfolios/actions.ts';
import { selectPortfolioIds } from '../../track/portfolios/selectors.ts';
import { getCoinDisplaySymbol } from '../../ui/coins/getCoinDisplaySymbol.ts';
import { createPoll } from '../polls/actions.ts';
import { getSignalTeamSignals } from '../signals/actions.ts';
import { selectSignalFeedByTeamIdThunk } from '../signals/selectors.ts';
import { createSignal, updateSignal } from '../signalTeams/actions.ts';
import { selectSignalTeamByIdThunk, selectSignalTeamUserByTeamIdAndUserIdThunk } from '../signalTeams/selectors.ts';
import type { Draft } from './draft.ts';

const HOUR = 3_600_000;
/** By which the clocks of phone and server may differ. */
const CLOCK_DIFFERENCE = 300_000;

interface Attempt {
  draft: Draft;
  startedAt: number;
  /** Found out since: it was posted. */
  postedId?: string;
}
/** Kept from one attempt to the next: what nobody answered may have been posted all the same. */
export interface Attempts {
  unanswered?: Attempt;
}

/** The id of the signal that an unanswered attempt has posted; null when there is none, nothing when nobody can tell. */
const findPosted =
  ({ draft, startedAt }: Attempt): Thunk<Promise<string | null | undefined>> =>
  async (dispatch, getState) => {
    const { selectedTeamId: teamId, selectedAuthorId, signalText } = draft;
    const { error } = await dispatch(getSignalTeamSignals({ teamId }));
    if (error) return undefined;
    const posted = selectSignalFeedByTeamIdThunk(getState())(teamId).find(
      ({ text, attributedAuthor, dateCreated }) =>
        text.trim() === signalText.trim() &&
        attributedAuthor?.user.id === selectedAuthorId &&
        Date.parse(normalizeIsoDate(dateCreated)) > startedAt - CLOCK_DIFFERENCE,
    );
    return posted?.id ?? null;
  };

/** What can change once a signal is out. */
export const getChangeableFields = ({ selectedAuthorId, selectedCategoryId, signalText }: Draft) => ({
  attributedAuthorId: selectedAuthorId,
  category: selectedCategoryId,
  text: signalText,
});
const getFixedFields = ({ selectedAuthorId, selectedCategoryId, signalText, pollChoiceFocused, ...fixed }: Draft) =>
  fixed;
const isSame = (one: object, other: object) => JSON.stringify(one) === JSON.stringify(other);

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

interface Posted {
  id: string;
  /** It was out already, and its poll and push notification are those of an earlier attempt. */
  isOlder?: boolean;
}

/**
 * Gives the posted signal, or nothing when it was not posted. Thousands read a signal, so one that may be out already is
 * looked for before anything is sent again; what was written since becomes a change of it, as far as it can.
 */
export const postSignal =
  (draft: Draft, attempts: Attempts): Thunk<Promise<Posted | undefined>> =>
  async (dispatch) => {
    const { unanswered } = attempts;
    if (unanswered?.draft.selectedTeamId === draft.selectedTeamId) {
      const knownId = unanswered.postedId;
      const postedId = knownId ?? (await dispatch(findPosted(unanswered)));
      if (postedId === undefined) return undefined;
      if (postedId !== null) {
        unanswered.postedId = postedId;
        const fields = getChangeableFields(draft);
        const posted = { id: postedId, isOlder: !isSame(getFixedFields(unanswered.draft), getFixedFields(draft)) };
        if (!knownId && isSame(fields, getChangeableFields(unanswered.draft))) return posted;
        const { error } = await dispatch(updateSignal({ id: postedId, ...fields }));
        return error ? undefined : posted;
      }
    }

    const pollId = draft.pollEnabled ? await dispatch(postPoll(draft)) : null;
    if (pollId === undefined) return undefined;
    const attempt = { draft, startedAt: Date.now() };
    const { error, payload } = await dispatch(
      createSignal({
        ...getChangeableFields(draft),
        pollId,
        sendAsPush: draft.sendPushNotification,
        teamId: draft.selectedTeamId,
      }),
    );
    if (!error && payload.signal) return { id: payload.signal.id };
    if (error && isRefusal(payload)) return undefined;
    attempts.unanswered = attempt;
    const id = await dispatch(findPosted(attempt));
    return id ? { id } : undefined;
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
