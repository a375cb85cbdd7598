/*
 * Wraps its children in a second Provider whose store reports another theme. Only getState
 * differs: dispatch and subscribe are those of the real store, so actions from the samples still
 * change the real state and its updates still arrive.
 */
import { type ReactNode, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { Store } from 'redux';
import type { RootState } from '../../core/store/rootReducer.ts';

/** The real state with another theme, so that the gallery leaves the user's setting alone. */
function withTheme(store: Store<RootState>, theme: 'night' | 'light'): Store<RootState> {
  // The last real state seen and the copy made from it, kept separately for each wrapped store.
  let last: RootState | undefined;
  let shown: RootState | undefined;
  return {
    ...store,
    getState: () => {
      const state = store.getState();
      // Readers compare snapshots by identity, so the same object must come back until the real
      // state changes; a new copy on each call would look like an endless run of updates. The test
      // on shown covers the first call.
      if (state !== last || !shown) {
        last = state;
        shown = { ...state, settings: { ...state.settings, theme } };
      }
      return shown;
    },
  };
}

export function ThemeOverride({ theme, children }: { theme: 'night' | 'light'; children: ReactNode }) {
  const store = useStore<RootState>();
  // Both wrappers are made once, so changing the theme only picks the other one and each keeps its
  // cached copy.
  const [stores] = useState(() => ({ night: withTheme(store, 'night'), light: withTheme(store, 'light') }));
  return <Provider store={stores[theme]}>{children}</Provider>;
}
