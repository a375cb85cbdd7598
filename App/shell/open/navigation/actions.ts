import { types } from './types.ts';

export const updateNavigationTabIndex = (tabIndex: number) => ({
  type: types.UPDATE_NAVIGATION_TAB_INDEX,
  payload: { tabIndex },
});
