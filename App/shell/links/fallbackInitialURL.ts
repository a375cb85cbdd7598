import { useEffect } from 'react';

let fallbackInitialURL: string | null = null;

/** Some launches hand their link to the root component alone. Only where it leads is written down, not what it holds. */
export function useFallbackInitialURLEffect(url?: string | null) {
  useEffect(() => {
    console.debug('initialURL=', url?.match(/^[^:]+:\/*[^/?#]*/)?.[0]);
    fallbackInitialURL = url || null;
  }, [url]);
}

export const useFallbackInitialURL = () => fallbackInitialURL;
