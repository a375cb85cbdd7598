import { Camera } from 'expo-camera';
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { type PermissionState, permissionState } from './permission.ts';

export const requestMicrophonePermission = (): Promise<PermissionState> =>
  Camera.requestMicrophonePermissionsAsync().then(permissionState, () => 'unavailable' as const);

const unavailable = () => 'unavailable' as const;

export const getCameraPermission = (): Promise<PermissionState> =>
  getCameraPermissionsAsync().then(permissionState, unavailable);
export const requestCameraPermission = (): Promise<PermissionState> =>
  requestCameraPermissionsAsync().then(permissionState, unavailable);
