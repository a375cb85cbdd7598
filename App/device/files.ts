import { getDocumentAsync } from 'expo-document-picker';

/** A file of the phone, as an upload takes it. `file` is there in the browser only. */
export interface PickedFile {
  uri: string;
  name: string;
  type: string;
  size: number | undefined;
  file: File | undefined;
}

/** `types` are media types, such as "application/pdf" or "image/*". Null when the user chose none. */
export async function pickFile(...types: string[]): Promise<PickedFile | null> {
  const { assets } = await getDocumentAsync({ type: types.length ? types : '*/*', base64: false });
  const picked = assets?.[0];
  return picked
    ? {
        uri: picked.uri,
        name: picked.name,
        type: picked.mimeType ?? 'application/octet-stream',
        size: picked.size,
        file: picked.file,
      }
    : null;
}
