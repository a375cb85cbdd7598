import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  selectPasscodeEnabled,
  selectPasscodeLockHash,
  selectPasscodeOnAppOpen,
} from '../../core/settings/selectors.ts';
import { useAppSelector } from '../../core/store/hooks.ts';
import { useAppState } from '../../device/appState.ts';
import { dismissKeyboard } from '../../device/keyboard';
import { appLock } from '../../shell/open/appLock.ts';
import { appEvents, type LockRequest } from '../../shell/open/events.ts';
import { useLocale } from '../../ui/locale/context.ts';
import { TopLayer } from '../../ui/modals/TopLayer';
import { SafeAreaScreen } from '../../ui/screens/SafeAreaScreen.tsx';
import { space } from '../../ui/theme/space.ts';
import { useThemeColors } from '../../ui/theme/useThemeColors.ts';
import { mustLockOnReturn, standardRequest } from './lock.ts';
import { PinEntry } from './PinEntry.tsx';
import { isRightPin, PIN_LENGTH } from './pin.ts';
import { useLocalAuthentication } from './useLocalAuthentication.ts';

/** Hides the app until its owner is back. Locks at start, after a return, and when a flow asks for it. */
export function SecurityGate() {
  const isOn = useAppSelector((state) => selectPasscodeEnabled(state) && selectPasscodeOnAppOpen(state));
  const appState = useAppState();
  const [request, setRequest] = useState<LockRequest | null>(() => (isOn ? standardRequest : null));
  const isLocked = request !== null;
  const [start] = useState(() => (isOn ? Date.now() : 0));
  const lastLock = useRef(start);
  const before = useRef<string>(undefined);

  const settle = useEffectEvent(() => {
    const now = Date.now();
    const mustLock = isOn && mustLockOnReturn(before.current, appState, lastLock.current, now);
    before.current = appState;
    if (mustLock) {
      lastLock.current = now;
      // Whoever looks something up while a flow asks goes on with that flow.
      setRequest((asked) => asked ?? standardRequest);
    }
    // A link that brings the user back arrives before the app is in front: it waits to see whether the lock comes up.
    if (mustLock || isLocked || (isOn && appState === 'background')) appLock.lock();
    else appLock.unlock();
  });
  // These are what may bring the lock up.
  useLayoutEffect(() => settle(), [appState, isOn, isLocked]);
  useEffect(() => {
    if (isLocked) dismissKeyboard();
  }, [isLocked]);
  useEffect(() => appEvents.on('lockApp', setRequest), []);

  const unlock = () => {
    setRequest(null);
    request?.onSuccess();
  };
  useLocalAuthentication(isLocked, unlock, request?.title);

  if (!request) return null;
  return <LockScreen text={request.text} unlock={unlock} />;
}

function LockScreen({ text, unlock }: { text: string; unlock: () => void }) {
  const { background } = useThemeColors();
  const { t } = useLocale();
  const hash = useAppSelector(selectPasscodeLockHash);
  const [pin, setPin] = useState('');
  const [isWrong, setIsWrong] = useState(false);

  const type = (entry: string) => {
    if (entry.length < PIN_LENGTH) return setPin(entry);
    if (isRightPin(entry, hash)) return unlock();
    setPin('');
    setIsWrong(true);
  };

  return (
    <>
      {/* The layer above comes up a moment later on some phones. */}
      <View style={[StyleSheet.absoluteFill, { backgroundColor: background }]} />
      <TopLayer>
        <SafeAreaScreen role="dialog" aria-modal setInsets={{ top: true, bottom: space[24] }}>
          <PinEntry
            heading={text || t('security.unlockWithPin')}
            pin={pin}
            onChange={type}
            problem={isWrong && t('invalidPinPleaseTryAgain')}
          />
        </SafeAreaScreen>
      </TopLayer>
    </>
  );
}
