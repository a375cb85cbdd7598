import * as Application from 'expo-application';
import { randomUUID } from 'expo-crypto';
import * as Device from 'expo-device';
import * as SecureStore from 'expo-secure-store';

const DEVICE_ID_KEY = 'vellarin.deviceId';

/** Android has an id that can be read at once; on iOS one of our own lies in the keychain. */
function readUniqueId() {
  if (Device.brand !== 'Apple') return Application.getAndroidId();
  const known = SecureStore.getItem(DEVICE_ID_KEY);
  if (known) return known;
  const created = randomUUID();
  try {
    // Readable while the phone is locked: a message may start the app then.
    SecureStore.setItem(DEVICE_ID_KEY, created, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK });
  } catch {
    // A full phone may refuse it: then every start is a new device, until there is room.
  }
  return created;
}

const appVersion = Application.nativeApplicationVersion ?? '0.0.0';
const buildNumber = Application.nativeBuildVersion ?? '0';

export const deviceInfo = {
  uniqueId: readUniqueId(),
  /** "Apple" on iOS. */
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  systemVersion: Device.osVersion ?? '',
  appVersion,
  readableVersion: `${appVersion}.${buildNumber}`,
  buildNumber,
  bundleId: Application.applicationId ?? '',
};

export const getManufacturer = async () => Device.manufacturer ?? '';
