import { createSelector } from 'reselect';
import type { RootState } from '../../core/store/rootReducer.ts';

export const selectUserDocumentCategories = (state: RootState) => state.documents.userDocCategories;
export const selectUserDocuments = (state: RootState) => state.documents.documentsListByCategory;
export const selectUserDocumentIdToUrlObject = (state: RootState) => state.documents.tempDocLinks;

export const selectUserDocumentUrlById = createSelector(
  selectUserDocumentIdToUrlObject,
  (links) => (id: number | string) => links[id] ?? null,
);
export const selectUserDocumentsByCategory = createSelector(
  selectUserDocuments,
  (documents) => (category: string) => documents[category] ?? null,
);
