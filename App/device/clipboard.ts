import { setStringAsync } from 'expo-clipboard';

/** False when the phone or browser refused. */
export const copyText = (text: string): Promise<boolean> => setStringAsync(text).catch(() => false);
