import { shareAsync } from 'expo-sharing';
import { Share } from 'react-native';
import { toFormPart } from './copies';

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

/**
 * Opens the share sheet for a JPEG picture of the app. The message goes along where the sheet takes both; Android's takes
 * one. False when the user closed it, or there is none.
 */
export async function sharePicture(uri: string, { message, title }: Pick<Shared, 'message' | 'title'>) {
  if (process.env.EXPO_OS === 'ios') return shareText({ message, title, url: uri });
  const type = 'image/jpeg';
  try {
    if (process.env.EXPO_OS === 'web') {
      const picture = await toFormPart({ uri, type, name: 'picture.jpg' });
      await navigator.share({ title, text: message, files: [picture as File] });
    } else await shareAsync(uri, { dialogTitle: title, mimeType: type });
    return true;
  } catch {
    return false;
  }
}
