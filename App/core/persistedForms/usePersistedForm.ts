import { useAppSelector } from '../store/hooks.ts';

/** Null without a key, nothing when no form is stored under it. */
export const usePersistedForm = (key: string | null | undefined) =>
  useAppSelector((state) => (key ? state.persistedForms[key] : null));
