import { useRef } from 'react';

/** One run at a time: calls while one is under way start nothing. A run that fails opens the lock, too. */
export function useAsyncCallbackWithLock<Args extends unknown[], Result>(action: (...args: Args) => Promise<Result>) {
  const isRunning = useRef(false);
  return async (...args: Args): Promise<Result | undefined> => {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    try {
      return await action(...args);
    } finally {
      isRunning.current = false;
    }
  };
}
