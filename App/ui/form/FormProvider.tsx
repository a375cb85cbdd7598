import { type ReactNode, useEffect, useRef, useState } from 'react';
import { flushForm } from '../../core/persistedForms/actions.ts';
import { usePersistedForm } from '../../core/persistedForms/usePersistedForm.ts';
import type { State as Sessions } from '../../core/sessions/sessions.ts';
import { useAppStore } from '../../core/store/hooks.ts';
import { debounce } from '../utils/debounce.ts';
import { useTemporaryFiles } from '../utils/useTemporaryFiles.ts';
import { FormContext } from './useForm.ts';
import { type FormValues, updateValues } from './values.ts';

interface Props {
  /** Read once, when the flow opens. */
  initialState?: FormValues;
  /** Keeps the values under this key, so that a flow left half-way starts again from them. */
  persistKey?: string;
  children?: ReactNode;
}

export function FormProvider({ initialState, persistKey, children }: Props) {
  const { dispatch, getState } = useAppStore();
  const persisted = usePersistedForm(persistKey);
  const [values, setValues] = useState<FormValues>(() => ({ ...initialState, ...persisted }));
  const [operations] = useState(() => ({
    update: (update: FormValues) => setValues((current) => updateValues(current, update)),
    replace: (update: FormValues) => setValues((current) => ({ ...current, ...update })),
    // Left running when the flow closes: what was typed last is kept, too. Whoever signs in meanwhile must not find it.
    flush: debounce(
      (key: string, form: FormValues, sessions: Sessions) => {
        if (getState().sessions === sessions) dispatch(flushForm(key, form));
      },
      150,
      { trailing: true },
    ),
  }));

  useTemporaryFiles(values);
  const kept = useRef(values);
  useEffect(() => {
    if (!persistKey || kept.current === values) return;
    kept.current = values;
    operations.flush(persistKey, values, getState().sessions);
  }, [persistKey, values, operations, getState]);

  return (
    <FormContext value={{ values, update: operations.update, replace: operations.replace }}>{children}</FormContext>
  );
}
