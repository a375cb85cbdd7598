import { useState } from 'react';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { getLoginStatus } from '../../core/tovraUser/actions.ts';
import { useAsyncCallbackWithLock } from '../../ui/utils/useAsyncCallbackWithLock.ts';

/** Reads anew what the exchange knows of the user. */
export function useTovraLoginStatusCallback(): [refresh: () => Promise<void>, isRefreshing: boolean] {
  const dispatch = useAppDispatch();
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = useAsyncCallbackWithLock(async () => {
    setIsRefreshing(true);
    await dispatch(getLoginStatus());
    setIsRefreshing(false);
  });
  return [refresh, isRefreshing];
}
