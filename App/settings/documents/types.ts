import { requestTypes } from '../../core/requests/types.ts';

export const STATE_KEY = 'documents';

export const types = {
  ...requestTypes(STATE_KEY, 'GET_USER_DOCUMENT_CATEGORIES', 'GET_USER_DOCUMENTS', 'GET_USER_DOCUMENT_BY_ID'),
  CLEAR_TEMP_DOC_URL: 'documents/CLEAR_TEMP_DOC_URL',
} as const;

export interface UserDocumentCategory {
  /** The key under which its documents are listed. */
  category: string;
  name?: string;
}

export interface UserDocument {
  id: number | string;
  name: string;
  createdAt?: string | null;
}
