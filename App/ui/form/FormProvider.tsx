import { type ReactNode, useEffect, useRef, useState } from 'react';
import { flushForm } from '../../core/persistedForms/actions.ts';
import { usePersistedForm } from '../../core/persistedForms/usePersistedForm.ts';
import { useAppDispatch } from '../../core/store/hooks.ts';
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
  const dispatch = useAppDispatch();
  const persisted = usePersistedForm(persistKey);
  const [values, setValues] = useState<FormValues>(() => ({ ...initialState, ...persisted }));
  const [operations] = useState(() => ({
    update: (update: FormValues) => setValues((current) => updateValues(current, update)),
    replace: (update: FormValues) => setValues((current) => ({ ...current, ...update })),
    // Left running when the flow closes: what was typed last is kept, too.
    flush: debounce((key: string, form: FormValues) => dispatch(flushForm(key, form)), 150, { trailing: true }),
  }));

  useTemporaryFiles(values);
  const kept = useRef(values);
  useEffect(() => {
    if (!persistKey || kept.current === values) return;
    kept.current = values;
    operations.flush(persistKey, values);
  }, [persistKey, values, operations]);

  return (
    <FormContext value={{ values, update: operations.update, replace: operations.replace }}>{children}</FormContext>
  );
}
