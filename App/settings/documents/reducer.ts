import { createReducer } from '../../core/createReducer.ts';
import { types, type UserDocument, type UserDocumentCategory } from './types.ts';

/** What the exchange keeps for the user to read. Asked for anew whenever it is shown. */
export interface State {
  userDocCategories: UserDocumentCategory[];
  documentsListByCategory: Record<string, UserDocument[]>;
  /** By document: the address that was handed out for it last. It soon leads nowhere. */
  tempDocLinks: Record<string, string>;
}

export const initialState: State = { userDocCategories: [], documentsListByCategory: {}, tempDocLinks: {} };

export const reducer = createReducer<State>(initialState, {
  [types.GET_USER_DOCUMENT_CATEGORIES_SUCCESS]: (state, { payload }) => ({
    ...state,
    userDocCategories: payload?.result ?? [],
  }),
  [types.GET_USER_DOCUMENTS_SUCCESS]: (state, { payload }) => ({
    ...state,
    documentsListByCategory: payload?.result ?? {},
  }),
  [types.GET_USER_DOCUMENT_BY_ID_SUCCESS]: (state, { payload, meta }) => ({
    ...state,
    tempDocLinks: { ...state.tempDocLinks, [meta.documentId]: payload?.result },
  }),
  [types.CLEAR_TEMP_DOC_URL]: (state) => ({ ...state, tempDocLinks: {} }),
});
