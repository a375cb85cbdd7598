/*
 * Puts a second store provider around its children, whose state is held still while the screen has
 * no focus.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { RootState } from '../../core/store/rootReducer.ts';
import { createRestingStore } from './restingStore.ts';

/** Draws what changes behind another screen once, when this one shows again. */
export function RestWhileCovered({ children }: { children: ReactNode }) {
  const store = useStore<RootState>();
  const isFocused = useIsFocused();
  const [resting] = useState(() => createRestingStore(store));
  // A layout effect runs before the next paint, so on return the children catch up before old
  // content is drawn again.
  useLayoutEffect(() => resting.rest(!isFocused), [resting, isFocused]);
  return <Provider store={resting.store}>{children}</Provider>;
}
