import { createContext, useContext } from 'react';
import { LocaleManager, type LocaleState } from './LocaleManager.ts';

export type { LocaleState } from './LocaleManager.ts';

export const LocaleContext = createContext<LocaleState>(LocaleManager.getLocaleState());

/** Texts, numbers, dates and country names in the user's language and region. */
export const useLocale = (): LocaleState => useContext(LocaleContext);
