import type { Store } from 'redux';
import { selectTheme } from '../../core/settings/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';
import { selectPortfolioIds } from '../portfolios/selectors.ts';

/** What is drawn at once even while nobody looks. */
const hasToBeDrawn = (shown: RootState, next: RootState) =>
  selectTheme(shown) !== selectTheme(next) || selectPortfolioIds(shown) !== selectPortfolioIds(next);

/** The app's store as a covered screen sees it: its state stands still until the screen shows again. */
export function createRestingStore(store: Store<RootState>) {
  const listeners = new Set<() => void>();
  let isResting = false;
  let shown = store.getState();

  return {
    store: {
      ...store,
      getState() {
        const next = store.getState();
        if (!isResting || hasToBeDrawn(shown, next)) shown = next;
        return shown;
      },
      subscribe(listener: () => void) {
        listeners.add(listener);
        const unsubscribe = store.subscribe(listener);
        return () => {
          listeners.delete(listener);
          unsubscribe();
        };
      },
    } as Store<RootState>,
    rest(isWanted: boolean) {
      if (isWanted === isResting) return;
      isResting = isWanted;
      if (!isResting) for (const listener of [...listeners]) listener();
    },
  };
}
