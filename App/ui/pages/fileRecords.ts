import type { FileRecord } from '../../device/files.ts';
import type { LibraryFile } from '../../device/photoLibrary.ts';

function extensionOf({ uri, type }: LibraryFile) {
  const lastSegment = uri.split(/[?#]/)[0]?.split('/').at(-1) ?? '';
  return /\.(\w+)$/.exec(lastSegment)?.[1] ?? type?.split('/').at(-1) ?? 'jpeg';
}

/** A file without a name of its own is called after the photo that was asked for. */
export const toFileRecord = (file: LibraryFile, photoName: string): FileRecord => ({
  name: file.name ?? `${photoName}.${extensionOf(file)}`,
  type: file.type ?? 'image/jpeg',
  uri: file.uri,
});
