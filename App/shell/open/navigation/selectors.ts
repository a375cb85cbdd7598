import type { RootState } from '../../../core/store/rootReducer.ts';

export const selectNavigationTabIndex = (state: RootState) => state.navigation.tabIndex;
