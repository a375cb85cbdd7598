import type { ReactNode } from 'react';
import { selectDeviceRegistrationHold } from '../../core/auth/selectors.ts';
import type { RootState } from '../../core/store/rootReducer.ts';

export type ListLoad = 'known' | 'loading' | 'idle';

/** While the phone is being registered, reads wait for that, and have not begun to count. */
export const getListLoad = (isKnown: boolean, reads: 'coinSearch' | 'exchanges', state: RootState): ListLoad => {
  if (isKnown) return 'known';
  return state[reads].underWay > 0 || selectDeviceRegistrationHold(state) ? 'loading' : 'idle';
};

/** What a caller hands to the route "SelectionSheet". The sheet holds no items of its own. */
export interface SelectionSheetParams<Item> {
  title: string;
  /** Read whenever the sheet draws and whenever the store changes. */
  dataSelector: (state: RootState) => readonly Item[];
  getItemText: (item: Item) => string;
  getIsItemSelected: (item: Item) => boolean;
  keyExtractor: (item: Item, index: number) => string;
  onSelect: (item: Item) => void;
  /** Accepted from older callers: the sheet closes itself. */
  navigation?: unknown;
  /** Stands in place of the text; the row takes its height. */
  renderCustomItem?: (item: Item) => ReactNode;
  /** Shows a search field. The answer tells whether more can be loaded. `isPressed`: by "Retry", and not by typing. */
  onSearchChangeText?: (text: string, isPressed: boolean) => MaybeMore;
  searchPlaceholderText?: string;
  /** Loads further items; the answer tells whether more remain. */
  onEndReached?: () => MaybeMore;
  onRefresh?: () => unknown;
  /**
   * How far the items are that fit what is typed. "idle": they have not come, and are not on their way. Nobody is told that
   * there are none before they are "known"; without this they always are.
   */
  selectLoad?: (state: RootState, text: string) => ListLoad;
  /** A row that stands for an empty list. */
  emptyItemsText?: string;
  /** A panel in place of an empty list. */
  listEmptyText?: string;
  showBackButton?: boolean;
  showDismissButton?: boolean;
}

// biome-ignore lint/suspicious/noConfusingVoidType: callers whose handler says nothing mean "no more".
type MaybeMore = boolean | undefined | void | Promise<boolean | undefined | void>;
