export const STATE_KEY = 'documents';
