import { type ReactNode, useEffect, useState } from 'react';
import { persistence } from './persistence.ts';
import { startUpSignal } from './startUp.ts';

/** Shows the fallback until everything stored is back and the app is configured. */
export function CustomReduxPersistGate({ children, fallback }: { children: ReactNode; fallback: ReactNode }) {
  const [isWaiting, setIsWaiting] = useState(true);

  useEffect(() => {
    let isMounted = true;
    const openWhenStarted = async () => {
      if (!persistence.isBootstrapped) return;
      await startUpSignal.promise;
      if (isMounted) setIsWaiting(false);
    };
    void openWhenStarted();
    const unsubscribe = persistence.subscribe(openWhenStarted);
    return () => {
      isMounted = false;
      unsubscribe();
    };
  }, []);

  return isWaiting ? fallback : children;
}
