import { useEffect, useRef } from 'react';
import {
  currentSardineSessionKey,
  renewSardineSessionKey,
  setup,
  submitData,
  updateOptions,
} from '../../vendors/sardine.ts';
import { useAppSelector } from '../store/hooks.ts';
import { selectTovraRegion, selectTovraUser } from './selectors.ts';

/** Starts the device intelligence kit and tells it who uses the app. Mounted once, by the root. */
export function useSetupSardineMobIntel() {
  const setupFlag = useRef(false);
  const region = useAppSelector(selectTovraRegion);
  const userId = useAppSelector((state) => selectTovraUser(state)?.mid);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the kit starts anew for a region only; the effect below reports the user.
  useEffect(() => {
    setup({ region, sessionKey: currentSardineSessionKey, setupFlag, userId }).then((isRunning) => {
      if (!isRunning) return;
      submitData();
      setupFlag.current = true;
    });
  }, [region]);

  useEffect(() => {
    if (!setupFlag.current) return;
    // The next user must not be taken for this one.
    const sessionKey = userId ? currentSardineSessionKey : renewSardineSessionKey();
    updateOptions({ flow: 'login', sessionKey, userIdHash: userId || null });
  }, [userId]);
}
