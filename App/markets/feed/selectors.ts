import type { RootState } from '../../core/store/rootReducer.ts';

/** The socket, or the promise of one while it connects. */
export const selectSocket = (state: RootState) => state.burps?.socket ?? null;
export const selectReadyState = (state: RootState): number => {
  const socket = selectSocket(state);
  return socket && 'readyState' in socket ? socket.readyState : (state.burps?.readyState ?? 3);
};
export const selectSocketIsOpen = (state: RootState) => selectReadyState(state) === 1;
