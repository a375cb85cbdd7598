import {
  getMediaLibraryPermissionsAsync,
  launchImageLibraryAsync,
  requestMediaLibraryPermissionsAsync,
  UIImagePickerPreferredAssetRepresentationMode,
} from 'expo-image-picker';
import { type PermissionState, permissionState } from './permission.ts';

const unavailable = () => 'unavailable' as const;

export const getLibraryPermission = (): Promise<PermissionState> =>
  getMediaLibraryPermissionsAsync().then(permissionState, unavailable);
export const requestLibraryPermission = (): Promise<PermissionState> =>
  requestMediaLibraryPermissionsAsync().then(permissionState, unavailable);

export interface LibraryFile {
  uri: string;
  name?: string;
  /** A media type, such as "image/jpeg". */
  type?: string;
}

/** Empty when the user chose none. Rejects when the phone cannot hand a file over. */
export async function pickFromLibrary({
  allowVideos = false,
  onlyVideos = false,
  limit = 1,
} = {}): Promise<LibraryFile[]> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: onlyVideos ? 'videos' : allowVideos ? ['images', 'videos'] : 'images',
    allowsMultipleSelection: limit > 1,
    selectionLimit: limit,
    exif: false,
    // iPhones keep photos as HEIC, which hardly anybody else reads.
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  });
  return (assets ?? []).map(({ uri, fileName, mimeType }) => ({
    uri,
    name: fileName ?? undefined,
    type: mimeType ?? (onlyVideos ? 'video/mp4' : undefined),
  }));
}
