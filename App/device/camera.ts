import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { type PermissionState, permissionState } from './permission.ts';

const unavailable = () => 'unavailable' as const;

export const getCameraPermission = (): Promise<PermissionState> =>
  getCameraPermissionsAsync().then(permissionState, unavailable);
export const requestCameraPermission = (): Promise<PermissionState> =>
  requestCameraPermissionsAsync().then(permissionState, unavailable);
