import * as ScreenCapture from 'expo-screen-capture';
import { useEffect } from 'react';

/** Android hides it by the flag that also forbids screenshots; iOS covers the screen only while the app is out of sight. */
function setHidden(isHidden: boolean) {
  const [hide, show] =
    process.env.EXPO_OS === 'android'
      ? [ScreenCapture.preventScreenCaptureAsync, ScreenCapture.allowScreenCaptureAsync]
      : [ScreenCapture.enableAppSwitcherProtectionAsync, ScreenCapture.disableAppSwitcherProtectionAsync];
  // A browser can do neither.
  (isHidden ? hide() : show()).catch(() => undefined);
}

let holders = 0;
/** Unknown at first: an update that starts the app anew leaves the phone as it was. */
let wasHidden: boolean | undefined;

function apply() {
  const isHidden = holders > 0;
  if (isHidden !== wasHidden) setHidden(isHidden);
  wasHidden = isHidden;
}

/**
 * Keeps the screen out of the app switcher's picture, which phones store, for as long as the calling part is there and
 * says so. Several may at once: the picture comes back with the last of them.
 */
export function useHiddenScreen(isOn = true) {
  useEffect(() => {
    if (isOn) holders++;
    apply();
    return () => {
      if (isOn) holders--;
      apply();
    };
  }, [isOn]);
}
