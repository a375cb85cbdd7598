import { useEffect, useRef } from 'react';
import { deleteFiles, type FileRecord } from '../../device/files.ts';

const isFile = (value: unknown): value is FileRecord =>
  typeof value === 'object' && value !== null && 'uri' in value && 'name' in value && 'type' in value;

/**
 * Deletes the copies of photos and videos among these values, also those in lists: each once it is no longer among them,
 * and all when the calling part goes. Every form does this with its own.
 */
export function useTemporaryFiles(values: object) {
  const held = useRef<FileRecord[]>([]);
  useEffect(() => {
    const files = Object.values(values).flat().filter(isFile);
    const kept = new Set(files.map(({ uri }) => uri));
    deleteFiles(held.current.filter(({ uri }) => !kept.has(uri)));
    held.current = files;
  }, [values]);
  useEffect(() => () => deleteFiles(held.current), []);
}
