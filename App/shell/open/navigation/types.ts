export const STATE_KEY = 'navigation';

export const types = { UPDATE_NAVIGATION_TAB_INDEX: 'navigation/UPDATE_NAVIGATION_TAB_INDEX' } as const;
