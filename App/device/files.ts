import { deleteCopy, toFormPart } from './copies';
import { stayAwake } from './stayAwake.ts';

/** A photo or video, as flows hold it and forms send it. */
export interface FileRecord {
  name: string;
  /** A media type, such as "image/jpeg". */
  type: string;
  uri: string;
}

type Field = string | number | boolean | FileRecord | null | undefined;

/** What each form reads while it is on its way. */
const filesOf = new WeakMap<FormData, string[]>();

/** A form of these fields, in this order. Those without a value are left out; an empty text is one. */
export async function createForm(fields: Record<string, Field>): Promise<FormData> {
  const form = new FormData();
  const files: string[] = [];
  for (const [name, value] of Object.entries(fields)) {
    if (value === null || value === undefined) continue;
    if (typeof value !== 'object') {
      form.append(name, String(value));
      continue;
    }
    files.push(value.uri);
    form.append(name, await toFormPart(value));
  }
  filesOf.set(form, files);
  return form;
}

/** Whether a form takes its time. */
export const hasFiles = (form: unknown) => form instanceof FormData && !!filesOf.get(form)?.length;

const beingSent = new Map<string, number>();
const unwanted = new Set<string>();

/** Deletes the app's own copies of photos and videos, never the user's. One that is being sent goes as soon as it is there. */
export function deleteFiles(files: Iterable<FileRecord | null | undefined>) {
  for (const file of files) {
    if (!file) continue;
    if (beingSent.has(file.uri)) unwanted.add(file.uri);
    else deleteCopy(file.uri);
  }
}

/**
 * For whatever sends a form: keeps its files until the function that it gives is called, once the form is there. An iPhone
 * that locks itself meanwhile would cut the line, after half a minute without a touch.
 */
export function keepFiles(form: unknown): () => void {
  const files = (form instanceof FormData && filesOf.get(form)) || [];
  for (const uri of files) beingSent.set(uri, (beingSent.get(uri) ?? 0) + 1);
  const letSleep = files.length ? stayAwake() : undefined;
  return () => {
    letSleep?.();
    for (const uri of files) {
      const others = (beingSent.get(uri) ?? 0) - 1;
      if (others > 0) beingSent.set(uri, others);
      else {
        beingSent.delete(uri);
        if (unwanted.delete(uri)) deleteCopy(uri);
      }
    }
  };
}
