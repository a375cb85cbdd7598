import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from '../requests/types.ts';
import type { RootState } from './rootReducer.ts';

export const useAppSelector = useSelector.withTypes<RootState>();
export const useAppDispatch = useDispatch as unknown as () => Dispatch;
