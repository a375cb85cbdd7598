import { showAlert } from './alert';

/** Says in a few words that something is done. */
export const showNotice = (text: string) => showAlert(text);
