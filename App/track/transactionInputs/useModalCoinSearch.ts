import { marketsSortDirections, marketsSortTypes } from '../../core/settings/constants.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { clearSearchResults, loadMoreResults, searchCoins } from '../../markets/coinSearch/actions.ts';
import { selectCoinSearchModalCursor } from '../../markets/coinSearch/selectors.ts';
import { searchLocations } from '../../markets/coinSearch/types.ts';
import { whenIdle } from '../../ui/utils/whenIdle.ts';
import { useSharedRun } from './useSharedRun.ts';

const place = {
  location: searchLocations.MODAL,
  sort: `${marketsSortTypes.RANK}:${marketsSortDirections.ASC}`,
} as const;

/** The coin search that all pages of the add flows share, best ranked first. */
export function useModalCoinSearch() {
  const { dispatch, getState } = useAppStore();
  const getCursor = () => selectCoinSearchModalCursor(getState());
  return {
    /** Gives what calls the search off. */
    restart: () => {
      dispatch(clearSearchResults(place.location));
      return whenIdle(() => void dispatch(searchCoins(place)));
    },
    /** Resolves to whether there are more pages, like `loadMore`. */
    search: async (searchTerm: string) => {
      await dispatch(searchCoins({ ...place, searchTerm }));
      return Boolean(getCursor().hasMore);
    },
    loadMore: useSharedRun(async () => {
      const { hasMore, next } = getCursor();
      if (!hasMore) return false;
      await dispatch(loadMoreResults({ ...place, cursor: next ?? undefined }));
      return Boolean(getCursor().hasMore);
    }),
  };
}
