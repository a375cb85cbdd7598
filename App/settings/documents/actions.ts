import { createTovraRSAA, requestOf, type TovraAnswer } from '../../core/requests/exchange.ts';
import { pathOf } from '../../core/requests/path.ts';
import { types, type UserDocument, type UserDocumentCategory } from './types.ts';

export const getUserDocumentCategories = () =>
  createTovraRSAA<TovraAnswer<UserDocumentCategory[]>>({
    endpoint: '/api/users/user_document_categories',
    types: requestOf(types, 'GET_USER_DOCUMENT_CATEGORIES'),
  });

export const getUserDocuments = () =>
  createTovraRSAA<TovraAnswer<Record<string, UserDocument[]>>>({
    endpoint: '/api/users/user_documents',
    types: requestOf(types, 'GET_USER_DOCUMENTS'),
  });

/** Answers with an address that leads to the document for a short time, or with nothing. */
export const getUserDocumentById = (documentId: string) =>
  createTovraRSAA<TovraAnswer<string | null>>({
    endpoint: pathOf`/api/users/user_documents/${documentId}`,
    method: 'POST',
    types: requestOf(types, 'GET_USER_DOCUMENT_BY_ID', { success: { documentId } }),
  });

export const clearTempDocUrl = () => ({ type: types.CLEAR_TEMP_DOC_URL });
