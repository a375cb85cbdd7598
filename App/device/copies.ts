import { Directory, File, Paths } from 'expo-file-system';
import type { FileRecord } from './files.ts';

/** Requests on phones read `uri` by themselves, but `fetch` asks the part for its bytes. */
class FilePart {
  uri: string;
  type: string;
  name: string;
  constructor({ uri, type, name }: FileRecord) {
    this.uri = uri;
    this.type = type;
    this.name = name;
  }
  bytes() {
    return new File(this.uri).bytes();
  }
}

/** What a form takes for this file. */
export const toFormPart = async (file: FileRecord): Promise<Blob> => new FilePart(file) as unknown as Blob;

/** The user's own pictures, and what the app keeps, lie outside of the cache. */
function isInCache(uri: string) {
  const cache = Paths.cache.uri.replace(/\/*$/, '/');
  return uri.startsWith(cache) && !/(^|\/|%2f)(\.|%2e){2}($|\/|%2f)/i.test(uri);
}

function remove(item: File | Directory) {
  try {
    if (item.exists) item.delete();
  } catch (error) {
    console.warn('A copy could not be deleted', error);
  }
}

export function deleteCopy(uri: string) {
  if (isInCache(uri)) remove(new File(uri));
}

/** Where camera and library put their copies. */
const folders = ['Camera', 'ImagePicker'];

/** When the app starts nobody needs them any more: a run that was ended left them behind. */
export function deleteLeftCopies() {
  for (const name of folders) remove(new Directory(Paths.cache, name));
}
