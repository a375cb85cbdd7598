/**
 * Leaves form values unknown, so readers must narrow them before use.
 */
export const STATE_KEY = 'persistedForms';

export const types = { FLUSH_FORM: 'persistedForms/FLUSH_FORM' } as const;

export type StoredForm = Record<string, unknown>;
