import { APP_STORE_URL } from '../core/constants.ts';
import { compareVersions } from '../core/remoteConfig/compareVersions.ts';
import { deviceInfo } from './info';

export interface StoreVersion {
  /** The store has a newer version than the one that runs. */
  isNeeded: boolean;
  currentVersion: string;
  latestVersion: string;
  storeUrl: string;
}

async function askAppStore() {
  const bundleId = encodeURIComponent(deviceInfo.bundleId);
  const response = await fetch(`https://itunes.apple.com/lookup?bundleId=${bundleId}`);
  const [app] = (await response.json()).results;
  return { latestVersion: app.version as string, storeUrl: (app.trackViewUrl as string) ?? APP_STORE_URL };
}

/** The store has no interface for it: the version stands in the data of the app's page. */
async function askPlayStore() {
  const page = await (await fetch(`${APP_STORE_URL}&hl=en`)).text();
  return { latestVersion: /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(page)?.[1] ?? '', storeUrl: APP_STORE_URL };
}

/** Rejects when the store does not answer, or does not know the app. A browser always has the newest version. */
export async function lookUpStoreVersion(): Promise<StoreVersion> {
  const currentVersion = deviceInfo.appVersion;
  if (process.env.EXPO_OS === 'web')
    return { isNeeded: false, currentVersion, latestVersion: currentVersion, storeUrl: '' };
  const { latestVersion, storeUrl } = await (process.env.EXPO_OS === 'ios' ? askAppStore() : askPlayStore());
  return { isNeeded: compareVersions(latestVersion, currentVersion) === 1, currentVersion, latestVersion, storeUrl };
}
