import { getClients } from 'expo-mail-composer';
import { openUrl } from './links';

export interface MailApp {
  label: string;
  open: () => Promise<boolean>;
}

/** The phone's mail apps. Android names none that could be opened here: there the address of an empty e-mail leads on. */
export function getMailApps(): MailApp[] {
  const apps: MailApp[] = [];
  try {
    for (const { label, url } of getClients()) if (url) apps.push({ label, open: () => openUrl(url) });
  } catch {
    // A browser cannot tell.
  }
  return apps.length ? apps : [{ label: '', open: () => openUrl('mailto:') }];
}
