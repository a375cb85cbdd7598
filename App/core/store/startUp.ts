import { deviceInfo, getManufacturer } from '../../device/info';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { selectAlphaProductionModeEnabled } from '../appSettings/selectors.ts';
import { resetDeviceRegistration, setDeviceRegistrationAttributes } from '../auth/actions.ts';
import { configureApp } from '../config/actions.ts';
import { Deferred } from '../Deferred.ts';
import { asyncTimeout } from '../data.ts';
import { environment } from '../environment.ts';
import type { Thunk } from '../requests/types.ts';
import { updateAppVersion } from '../settings/actions.ts';
import { selectLanguage } from '../settings/selectors.ts';

/** Resolved once the app may show its screens. */
export const startUpSignal = new Deferred();

/** Milliseconds. In a browser the texts come over the network. */
const LONGEST_WAIT_FOR_TEXTS = 1000;

/** Names that older versions stored, and that the language registry does not know. */
const RENAMED_LANGUAGES: Record<string, string> = { 'uk-UA': 'uk', 'zh-CN': 'zh-Hans' };

function selectAddresses(isProductionMode: boolean) {
  const { dotComUrl, platformApiUrl, platformWebSocketUrl, vfsMediaUrl } =
    environment.isDevOrStaging && isProductionMode ? environment.production : environment;
  return { dotComUrl, platformApiUrl, platformWebSocketUrl, vfsMediaBaseUrl: vfsMediaUrl };
}

/** Says where the servers are and who asks. Settles when the device can be registered. */
export const initializeAppConfig = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  dispatch(
    configureApp({
      clientBuildNumber: deviceInfo.buildNumber,
      clientVersion: deviceInfo.readableVersion,
      locale: LocaleManager.getDeviceLocale(),
      ...selectAddresses(selectAlphaProductionModeEnabled(getState())),
    }),
  );
  dispatch(resetDeviceRegistration());
  const manufacturer = await getManufacturer().catch(() => '');
  dispatch(
    setDeviceRegistrationAttributes({
      deviceToken: deviceInfo.uniqueId,
      manufacturer,
      model: deviceInfo.model,
      platform: deviceInfo.brand === 'Apple' ? 'IOS' : 'ANDROID',
      osVersion: deviceInfo.systemVersion,
      appVersion: deviceInfo.appVersion,
    }),
  );
};

/** Runs once, when everything stored is back in the store. */
export const startUp = (): Thunk<Promise<void>> => async (dispatch, getState) => {
  const language = selectLanguage(getState()) ?? LocaleManager.singleton.appLanguage;
  const texts = LocaleManager.setAppLanguage(RENAMED_LANGUAGES[language] ?? language);
  if (getState().settings.appVersion !== deviceInfo.appVersion) dispatch(updateAppVersion(deviceInfo.appVersion));
  await dispatch(initializeAppConfig());
  // Else the first screen would stand in English, and then change.
  await Promise.race([texts, asyncTimeout(LONGEST_WAIT_FOR_TEXTS)]);
  startUpSignal.resolve();
};
