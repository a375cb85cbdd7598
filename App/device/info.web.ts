import Constants from 'expo-constants';
import { environment } from '../core/environment.ts';

const DEVICE_ID_KEY = 'vellarin.deviceId';

function readUniqueId() {
  const created = crypto.randomUUID();
  try {
    const known = localStorage.getItem(DEVICE_ID_KEY);
    if (known) return known;
    localStorage.setItem(DEVICE_ID_KEY, created);
  } catch {
    // A browser may refuse to keep anything: then every visit is a new device.
  }
  return created;
}

const appVersion = Constants.expoConfig?.version ?? '0.0.0';
const buildNumber = '0';

export const deviceInfo = {
  uniqueId: readUniqueId(),
  brand: 'Browser',
  model: navigator.platform,
  systemVersion: /(?:Chrome|Firefox|Version)\/([\d.]+)/.exec(navigator.userAgent)?.[1] ?? '',
  appVersion,
  readableVersion: `${appVersion}.${buildNumber}`,
  buildNumber,
  bundleId: environment.bundleId,
};

export const getManufacturer = async () => navigator.vendor ?? '';
