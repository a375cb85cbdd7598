import { type ReactNode, useEffect, useState } from 'react';
import { updateLanguage } from '../../core/settings/actions.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
import { LocaleContext } from './context.ts';
import { LocaleEvent, LocaleManager, type LocaleState } from './LocaleManager.ts';

export function LocaleProvider({ children }: { children?: ReactNode }) {
  const dispatch = useAppDispatch();
  const [state, setState] = useState(LocaleManager.getLocaleState);

  useEffect(() => {
    const onLanguage = (next: LocaleState) => {
      setState(next);
      dispatch(updateLanguage(next.appLanguage));
    };
    LocaleManager.on(LocaleEvent.APP_LANGUAGE_CHANGED, onLanguage);
    LocaleManager.on(LocaleEvent.DEVICE_LOCALE_CHANGED, setState);
    return () => {
      LocaleManager.off(LocaleEvent.APP_LANGUAGE_CHANGED, onLanguage);
      LocaleManager.off(LocaleEvent.DEVICE_LOCALE_CHANGED, setState);
    };
  }, [dispatch]);

  return <LocaleContext value={state}>{children}</LocaleContext>;
}
