import { startActivityAsync } from 'expo-intent-launcher';
import { getClients } from 'expo-mail-composer';
import { openUrl } from './links';

export interface MailApp {
  label: string;
  open: () => Promise<boolean>;
}

/** Android names no mail apps, but opens the inbox of the one that the user prefers. */
const openInbox = () =>
  startActivityAsync('android.intent.action.MAIN', { category: 'android.intent.category.APP_EMAIL' }).then(
    () => true,
    () => openUrl('mailto:'),
  );

export function getMailApps(): MailApp[] {
  const apps: MailApp[] = [];
  try {
    for (const { label, url } of getClients()) if (url) apps.push({ label, open: () => openUrl(url) });
  } catch {
    // A browser cannot tell.
  }
  if (apps.length) return apps;
  return [{ label: '', open: process.env.EXPO_OS === 'android' ? openInbox : () => openUrl('mailto:') }];
}
