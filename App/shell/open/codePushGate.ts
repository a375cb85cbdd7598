import { createContext, use, useEffect } from 'react';

/** Whether an update may ask to be installed now. */
export const CodePushGateContext = createContext({
  allowUpdate: true,
  setAllowUpdate: (_allowed: boolean): void => undefined,
});

export const useCodePushGate = () => use(CodePushGateContext);

/** For flows that an update must not interrupt: signing in, registering. */
export function usePreventCodePushUpdateWhileMounted() {
  const { setAllowUpdate } = useCodePushGate();
  useEffect(() => {
    setAllowUpdate(false);
    return () => setAllowUpdate(true);
  }, [setAllowUpdate]);
}
