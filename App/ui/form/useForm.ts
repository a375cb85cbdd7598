import { createContext, use } from 'react';
import type { FormValues } from './values.ts';

export interface Form {
  values: FormValues;
  /** Merges records and lists: see `updateValues`. */
  update: (update: FormValues) => void;
  /** Takes each named field whole. */
  replace: (update: FormValues) => void;
}

const ignore = () => {};
export const FormContext = createContext<Form>({ values: {}, update: ignore, replace: ignore });

// biome-ignore lint/suspicious/noExplicitAny: see FormValues.
type Any = any;
type Setter<Value> = (value: Value) => void;

/**
 * The values that the pages of one flow share: [value, set, replace] of a field, or [values, update, replace] of all.
 * `set` and `update` merge a record into the old one; `replace` takes it whole.
 */
export function useForm<Value = Any>(key: string): [value: Value, set: Setter<Value>, replace: Setter<Value>];
export function useForm<Values extends FormValues = FormValues>(): [
  values: Values,
  update: Setter<Partial<Values>>,
  replace: Setter<Partial<Values>>,
];
export function useForm(key?: string): [Any, Setter<Any>, Setter<Any>] {
  const { values, update, replace } = use(FormContext);
  if (key === undefined) return [values, update, replace];
  return [values[key], (value) => update({ [key]: value }), (value) => replace({ [key]: value })];
}
