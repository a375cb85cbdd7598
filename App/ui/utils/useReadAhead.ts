import { useEffect, useRef } from 'react';
import { isFailure, type Read } from '../../core/requests/outcome.ts';
import type { FailureAction, Thunk } from '../../core/requests/types.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';

/**
 * For what an order will be compared with: reads it when the page opens, so that the order need not wait for it. What could
 * not be read then is read once more.
 */
export function useReadAhead<Known>(create: () => Thunk<Promise<Known | FailureAction>>): Read<Known> {
  const dispatch = useAppDispatch();
  const ahead = useRef<Promise<Known | FailureAction>>(undefined);
  // Not while it is drawn: React may draw a page that arrives late many times before it shows it.
  useEffect(() => {
    ahead.current ??= dispatch(create());
  }, [dispatch, create]);
  return async () => {
    const known = await ahead.current;
    return known === undefined || isFailure(known) ? dispatch(create()) : known;
  };
}
