/*
 * Builds the action that replaces a stored form whole; fields left out are lost.
 */
import { type StoredForm, types } from './types.ts';

export const flushForm = (key: string, form: StoredForm) => ({ type: types.FLUSH_FORM, payload: { key, form } });
