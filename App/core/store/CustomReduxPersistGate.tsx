import { type ReactNode, useEffect, useState } from 'react';
import { startUpSignal } from './startUp.ts';

/** Shows the fallback until everything stored is back and the app is configured. */
export function CustomReduxPersistGate({ children, fallback }: { children: ReactNode; fallback: ReactNode }) {
  const [isWaiting, setIsWaiting] = useState(true);

  useEffect(() => {
    void startUpSignal.promise.then(() => setIsWaiting(false));
  }, []);

  return isWaiting ? fallback : children;
}
