import { useAppDispatch } from '../../core/store/hooks.ts';
import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getUserDocumentCategories, getUserDocuments } from './actions.ts';

/** Asks for the lists when the page opens, and again for whoever signs in while it is open. */
export function useLoadUserDocuments() {
  const dispatch = useAppDispatch();
  return usePersonalLoad(() => [dispatch(getUserDocumentCategories()), dispatch(getUserDocuments())]);
}
