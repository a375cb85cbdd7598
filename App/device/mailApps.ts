import { startActivityAsync } from 'expo-intent-launcher';
import { getClients } from 'expo-mail-composer';
import { openUrl } from './links';
import { FLAG_ACTIVITY_NEW_TASK } from './universalLinks.ts';

export interface MailApp {
  label: string;
  open: () => Promise<boolean>;
}

const inbox = { category: 'android.intent.category.APP_EMAIL', flags: FLAG_ACTIVITY_NEW_TASK };

/** Android names no mail apps, but opens the inbox of the one that the user prefers: beside this app, not within it. */
const openInbox = () =>
  startActivityAsync('android.intent.action.MAIN', inbox).then(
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
