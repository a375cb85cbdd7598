/*
 * Tells the exchange about this device under its device token. Once somebody is signed in and a
 * token is known, the effect gathers the AppsFlyer and advertising ids, has `deviceSettings` shape
 * them for the platform, and dispatches the registration with `replace` set. It runs again when
 * the session or one of the device attributes changes.
 */
import { useEffect } from 'react';
import { selectDeviceAttributes } from '../core/auth/selectors.ts';
import { environment } from '../core/environment.ts';
import { unasked } from '../core/requests/exchange.ts';
import { selectSignedInExchangeSession } from '../core/sessions/sessions.ts';
import { useAppDispatch, useAppSelector } from '../core/store/hooks.ts';
import { createTovraDevice } from '../core/tovraUser/actions.ts';
import { type AdvertisingInfo, getAdvertisingInfo } from '../device/advertising.ts';
import { deviceInfo } from '../device/info';
import { appsFlyer } from '../vendors/appsflyer.ts';
import { crashReporter } from '../vendors/firebase.ts';

/** The user was never asked whether they may be followed across apps. */
const NOT_ASKED = 0;

/** What the exchange is told of this install. iOS names the tracking permission from version 14 on. */
export function deviceSettings(
  os: string | undefined,
  systemVersion: string,
  appVersion: string | undefined,
  appsFlyerId: string,
  { advertisingId, isAdTrackingLimited }: AdvertisingInfo,
) {
  const common = { app_version_name: appVersion, appsflyer_id: appsFlyerId };
  // The device says whether tracking is limited; the exchange is told the opposite, whether it is
  // enabled.
  const mayTrack = { aie: !isAdTrackingLimited };
  // An unknown platform, passed as an empty string, is treated like Android here.
  if (os !== 'ios') return { ...common, advertising_id: advertisingId, ...mayTrack };
  // Only the major version counts: '14.5' gives 14 and sends `att`, '13.7' gives 13 and sends
  // `aie`. Text without a leading number gives NaN, which also ends in `aie`.
  const hasTrackingPermission = Number.parseInt(systemVersion, 10) >= 14;
  return {
    ...common,
    idfa: advertisingId,
    ...(hasTrackingPermission ? { att: NOT_ASKED } : mayTrack),
  };
}

/** After each exchange sign-in, and when the app or the device changes. */
export function useRegisterTovraDevice() {
  const dispatch = useAppDispatch();
  const session = useAppSelector(selectSignedInExchangeSession);
  // Taken apart so that the effect depends on the three values and not on the identity of the
  // object around them.
  const { appVersion, deviceToken, platform } = useAppSelector(selectDeviceAttributes);

  useEffect(() => {
    if (session === null || !deviceToken || environment.name === 'local') return;
    // Lower case matters, since `deviceSettings` compares with 'ios': 'iOS' would otherwise get
    // the fields of the other platforms.
    const os = platform?.toLowerCase() ?? process.env.EXPO_OS ?? '';
    const register = async () => {
      // If either id cannot be had, nothing is registered and the error goes to the crash
      // reporter.
      const [appsFlyerId, advertising] = await Promise.all([appsFlyer.getAppsFlyerUID(), getAdvertisingInfo()]);
      const settings = deviceSettings(os, deviceInfo.systemVersion, appVersion, appsFlyerId, advertising);
      await dispatch(
        unasked(createTovraDevice({ name: deviceToken, platform: os, pushToken: '', settings, replace: true })),
      );
    };
    register().catch(crashReporter.recordError);
  }, [dispatch, session, appVersion, deviceToken, platform]);
}
