import { usePersonalLoad } from '../../ui/utils/usePersonalLoad.ts';
import { getUserDocumentCategories, getUserDocuments } from './actions.ts';

/**
 * Asks for the lists when the page opens, and again for whoever signs in while it is open. Where they are shown, the page
 * says itself that they have not come.
 */
export function useLoadUserDocuments() {
  return usePersonalLoad(() => [getUserDocumentCategories(), getUserDocuments()]);
}
