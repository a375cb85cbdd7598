import { isAvailableAsync, shareAsync } from 'expo-sharing';
import { Share } from 'react-native';

export interface Shared {
  message: string;
  title?: string;
  /** Of the e-mail, when the user shares by e-mail. */
  subject?: string;
  /** Travels beside the message on iOS and in the browser; on Android put it into the message. */
  url?: string;
}

/** Opens the share sheet. False when the user closed it, or there is none. */
export async function shareText({ message, title, subject, url }: Shared): Promise<boolean> {
  try {
    const { action } = await Share.share({ message, title, ...(url && { url }) }, { subject, dialogTitle: title });
    return action === Share.sharedAction;
  } catch {
    return false;
  }
}

/** `uri` is a file of the app, such as a picture of a screen. */
export async function shareFile(uri: string, title?: string): Promise<boolean> {
  if (!(await isAvailableAsync())) return false;
  return shareAsync(uri, { dialogTitle: title }).then(
    () => true,
    () => false,
  );
}
