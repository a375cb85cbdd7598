import { useEffect } from 'react';
import { announce } from '../../device/screenReader.ts';

/** Says a text to who listens to a phone, when it appears and when it changes. */
export function useAnnouncement(text: string | undefined | null | false) {
  useEffect(() => {
    if (text) announce(text);
  }, [text]);
}
