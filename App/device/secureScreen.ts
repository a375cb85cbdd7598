import * as ScreenCapture from 'expo-screen-capture';

const ignore = () => undefined;

/**
 * Hides the app's last screen in the app switcher. Android does so with the flag that also forbids screenshots; iOS
 * covers the screen only while the app is out of sight.
 */
export function setScreenHidden(isHidden: boolean) {
  if (process.env.EXPO_OS === 'android')
    (isHidden ? ScreenCapture.preventScreenCaptureAsync : ScreenCapture.allowScreenCaptureAsync)().catch(ignore);
  else if (process.env.EXPO_OS === 'ios')
    (isHidden
      ? ScreenCapture.enableAppSwitcherProtectionAsync
      : ScreenCapture.disableAppSwitcherProtectionAsync)().catch(ignore);
}
