import { type ReactNode, useEffect, useSyncExternalStore } from 'react';
import { updateLanguage } from '../../core/settings/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { LocaleContext } from './context.ts';
import { LocaleEvent, LocaleManager } from './LocaleManager.ts';

const events = Object.values(LocaleEvent);
const subscribe = (onChange: () => void) => {
  for (const event of events) LocaleManager.on(event, onChange);
  return () => {
    for (const event of events) LocaleManager.off(event, onChange);
  };
};
const getState = () => LocaleManager.singleton.state;

const wordBreaks: Record<string, string> = { ko: 'keep-all', ja: 'auto-phrase' };

export function LocaleProvider({ children }: { children?: ReactNode }) {
  const dispatch = useAppDispatch();
  const state = useSyncExternalStore(subscribe, getState, getState);

  useEffect(() => {
    let language = getState().appLanguage;
    const keep = ({ appLanguage }: { appLanguage: string }) => {
      // The same language again: its texts have come. It may be the phone's, which nobody chose for good.
      if (appLanguage !== language) dispatch(updateLanguage(appLanguage));
      language = appLanguage;
    };
    LocaleManager.on(LocaleEvent.APP_LANGUAGE_CHANGED, keep);
    return () => LocaleManager.off(LocaleEvent.APP_LANGUAGE_CHANGED, keep);
  }, [dispatch]);

  // Decides the shape of characters that Chinese and Japanese share, the capitals, and a screen reader's voice.
  useEffect(() => {
    if (process.env.EXPO_OS !== 'web') return;
    document.documentElement.lang = state.appLanguage;
    // A browser breaks Korean and Japanese lines anywhere, their readers only between words and phrases.
    document.documentElement.style.wordBreak = wordBreaks[state.appLanguage] ?? '';
  }, [state.appLanguage]);

  return <LocaleContext value={state}>{children}</LocaleContext>;
}
