import { useEffect } from 'react';
import { selectSignedInExchangeSession } from '../../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks.ts';
import { getUserDocumentCategories, getUserDocuments } from './actions.ts';

/** Asks for the lists when the page opens, and again for whoever signs in while it is open. */
export function useLoadUserDocuments() {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  useEffect(() => {
    if (session === null) return;
    void dispatch(getUserDocumentCategories());
    void dispatch(getUserDocuments());
  }, [dispatch, session]);
}
