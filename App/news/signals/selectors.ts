import { createSelector } from 'reselect';
import { lookUp } from '../../core/data.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectCoinBySymbolThunk } from '../../markets/coins/selectors.ts';
import type { FeedCursor, Signal } from './types.ts';

const noSignals: Signal[] = [];
const noCursor: FeedCursor = {};

export const selectSignalsMap = (state: RootState) => state.signals.signalsMap;
export const selectSignalIds = (state: RootState) => state.signals.signalIds;
export const selectSignalFeedCursor = (state: RootState) => state.signals.cursor;
export const selectSignalIdsByCoinId = (state: RootState) => state.signals.signalIdsByCoinId;
export const selectSignalIdsByTeamId = (state: RootState) => state.signals.signalIdsByTeamId;
export const selectCursorsByCoinId = (state: RootState) => state.signals.cursorsByCoinId;
export const selectCursorsByTeamId = (state: RootState) => state.signals.cursorsByTeamId;
export const selectTeamsWithNoSignals = (state: RootState) => state.signals.teamsWithNoSignals;
export const selectUnreadSignalCount = (state: RootState) => state.signals.unreadFeedCount;

const feedEntryTypes = new Set(['signalTeamSignal', 'coinTeamSignal']);
const isFeedEntry = ({ feedEntryType }: Signal) => !feedEntryType || feedEntryTypes.has(feedEntryType);

const listed = (signals: Record<string, Signal>, ids: string[] = []) => ids.flatMap((id) => signals[id] ?? []);

/** A list for each key, each built once for as long as ids and signals stay. */
const listsByKey = (
  ids: Record<string, string[]>,
  signals: Record<string, Signal>,
  keep: (signal: Signal) => boolean,
) => {
  const lists = new Map<string, Signal[]>();
  return (key: string): Signal[] => {
    if (!ids[key]) return noSignals;
    const list = lists.get(key) ?? listed(signals, ids[key]).filter(keep);
    lists.set(key, list);
    return list;
  };
};

export const selectSignalByIdThunk = createSelector(
  [selectSignalsMap],
  (signals) =>
    (id?: string | null): Signal | null =>
      lookUp(signals, id) ?? null,
);

export const selectSignalFeed = createSelector([selectSignalsMap, selectSignalIds], (signals, ids) =>
  listed(signals, ids).filter(isFeedEntry),
);
export const selectUserSignalFeed = selectSignalFeed;
export const selectSignalFeedHasMore = (state: RootState) => selectSignalFeedCursor(state).hasMore;

export const selectCoinSignalIdFeedMap = selectSignalIdsByCoinId;
export const selectSignalFeedByCoinIdThunk = createSelector(
  [selectSignalIdsByCoinId, selectSignalsMap],
  (ids, signals) => listsByKey(ids, signals, isFeedEntry),
);
export const selectCoinSignalsThunk = selectSignalFeedByCoinIdThunk;
export const selectSignalFeedBySymbolThunk = createSelector(
  [selectSignalFeedByCoinIdThunk, selectCoinBySymbolThunk],
  (feedByCoinId, coinBySymbol) => (symbol: string) => {
    const coin = coinBySymbol({ symbol });
    return coin ? feedByCoinId(coin.id) : noSignals;
  },
);
export const selectSignalFeedByCoinIdCursorThunk = createSelector(
  [selectCursorsByCoinId],
  (cursors) => (coinId: string) => cursors[coinId] ?? noCursor,
);
export const selectSignalFeedByCoinIdHasMoreThunk = createSelector(
  [selectCursorsByCoinId],
  (cursors) => (coinId: string) => cursors[coinId]?.hasMore,
);

export const selectSignalFeedByTeamIdThunk = createSelector(
  [selectSignalIdsByTeamId, selectSignalsMap],
  (ids, signals) => {
    const all = listsByKey(ids, signals, () => true);
    const entries = listsByKey(ids, signals, isFeedEntry);
    return (teamId: string, feedEntriesOnly = false) => (feedEntriesOnly ? entries : all)(teamId);
  },
);
export const selectCursorByTeamIdThunk = createSelector(
  [selectCursorsByTeamId],
  (cursors) => (teamId: string) => cursors[teamId] ?? noCursor,
);
export const selectHasMoreByTeamIdThunk = createSelector(
  [selectCursorsByTeamId],
  (cursors) => (teamId: string) => cursors[teamId]?.hasMore,
);
