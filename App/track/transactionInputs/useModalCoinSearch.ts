import { unasked, unaskedUnless } from '../../core/requests/exchange.ts';
import { marketsSortDirections, marketsSortTypes } from '../../core/settings/constants.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { clearSearchResults, loadMoreResults, searchCoins } from '../../markets/coinSearch/actions.ts';
import { selectCoinSearchModalCursor } from '../../markets/coinSearch/selectors.ts';
import { searchLocations } from '../../markets/coinSearch/types.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { getListLoad } from '../selection/types.ts';
import { useSharedRun } from './useSharedRun.ts';

export const modalPlace = {
  location: searchLocations.MODAL,
  sort: `${marketsSortTypes.RANK}:${marketsSortDirections.ASC}`,
} as const;

/** Whether the list of a sheet fits what is typed there. */
export const selectModalLoad = (state: RootState, text: string) => {
  const { results, searchTerm } = state.coinSearch.modal;
  return getListLoad(searchTerm === text && (text !== '' || results.length > 0), 'coinSearch', state);
};

/** The coin search that all pages of the add flows share, best ranked first. */
export function useModalCoinSearch() {
  const { dispatch, getState } = useAppStore();
  const getCursor = () => selectCoinSearchModalCursor(getState());
  return {
    /** Gives what calls the search off. */
    restart: () => {
      dispatch(clearSearchResults(modalPlace.location));
      return whenIdle(() => void dispatch(unasked(searchCoins(modalPlace))));
    },
    /** Resolves to whether there are more pages, like `loadMore`. */
    search: async (searchTerm: string, isPressed: boolean) => {
      await dispatch(unaskedUnless(isPressed, searchCoins({ ...modalPlace, searchTerm })));
      return Boolean(getCursor().hasMore);
    },
    loadMore: useSharedRun(async () => {
      const { hasMore, next } = getCursor();
      if (!hasMore) return false;
      await dispatch(loadMoreResults({ ...modalPlace, cursor: next ?? undefined }));
      return Boolean(getCursor().hasMore);
    }),
  };
}
