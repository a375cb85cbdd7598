import { getStringAsync, setStringAsync } from 'expo-clipboard';

/** False when the phone or browser refused. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);

/** Empty when there is no text, or it may not be read. */
export const readCopiedText = (): Promise<string> => getStringAsync().catch(() => '');
