import { useEffect, useState } from 'react';
import { onAppStateChange } from '../../device/appState.ts';
import { getCameraPermission, requestCameraPermission } from '../../device/camera.ts';

/** Whether the camera may be used. Asks once, and looks again when the user comes back from the settings. */
export function useCameraPermission(): boolean {
  const [isGranted, setIsGranted] = useState(false);
  useEffect(() => {
    const read = async (ask: boolean) => {
      const state = await getCameraPermission();
      setIsGranted((ask && state === 'denied' ? await requestCameraPermission() : state) === 'granted');
    };
    void read(true);
    return onAppStateChange((state) => {
      if (state === 'active') void read(false);
    });
  }, []);
  return isGranted;
}
