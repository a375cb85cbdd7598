import { useEffect, useState } from 'react';
import { copyText } from '../../device/clipboard.ts';
import { useLocale } from '../locale/context.ts';
import { useAnnouncement } from './useAnnouncement.ts';

/** [copies the text; whether that was done a moment ago]. Who copies again meanwhile does not prolong the moment. */
export function useCopy(text: string, moment = 2000) {
  const { t } = useLocale();
  const [isCopied, setIsCopied] = useState(false);
  useAnnouncement(isCopied && t('form.Copied'));
  useEffect(() => {
    if (!isCopied) return;
    const timer = setTimeout(() => setIsCopied(false), moment);
    return () => clearTimeout(timer);
  }, [isCopied, moment]);
  const copy = async () => {
    if (await copyText(text)) setIsCopied(true);
  };
  return [copy, isCopied] as const;
}
