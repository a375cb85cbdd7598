import {
  type ImagePickerOptions,
  type ImagePickerResult,
  launchCameraAsync,
  launchImageLibraryAsync,
} from 'expo-image-picker';
import type { PickedFile } from './files.ts';

export interface PickedPhoto extends PickedFile {
  width: number;
  height: number;
}

const options: ImagePickerOptions = { mediaTypes: 'images', quality: 0.8, exif: false };

function photoOf({ assets }: ImagePickerResult): PickedPhoto | null {
  const photo = assets?.[0];
  return photo
    ? {
        uri: photo.uri,
        name: photo.fileName ?? 'photo.jpg',
        type: photo.mimeType ?? 'image/jpeg',
        size: photo.fileSize,
        file: photo.file,
        width: photo.width,
        height: photo.height,
      }
    : null;
}

/** Null when the user chose none. */
export const pickPhoto = async () => photoOf(await launchImageLibraryAsync(options));
/** Needs the camera permission. Null when the user took none. */
export const takePhoto = async () => photoOf(await launchCameraAsync(options));
