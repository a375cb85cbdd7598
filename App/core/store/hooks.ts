import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Dispatch, GetState } from '../requests/types.ts';
import type { RootState } from './rootReducer.ts';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch as unknown as () => Dispatch;
/** For callbacks that read the state when they run. Whoever draws from it uses `useAppSelector`. */
export const useAppStore = useStore as unknown as () => { dispatch: Dispatch; getState: GetState };
