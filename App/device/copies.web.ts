import type { FileRecord } from './files.ts';

export const toFormPart = async ({ uri, name, type }: FileRecord): Promise<Blob> => {
  const response = await fetch(uri);
  return new File([await response.blob()], name, { type });
};

/** A browser keeps a picked file at hand for as long as it has an address. */
export const deleteCopy = (uri: string) => URL.revokeObjectURL(uri);

export function deleteLeftCopies() {}
