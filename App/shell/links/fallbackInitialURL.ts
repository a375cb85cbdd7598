import { useEffect } from 'react';
import { getLinkStart } from '../../ui/utils/paths.ts';

let fallbackInitialURL: string | null = null;

/** Some launches hand their link to the root component alone. */
export function useFallbackInitialURLEffect(url?: string | null) {
  useEffect(() => {
    console.debug('initialURL=', url ? getLinkStart(url) : url);
    fallbackInitialURL = url || null;
  }, [url]);
}

export const useFallbackInitialURL = () => fallbackInitialURL;
