import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import { openUrl } from './links';

/** Opens a new e-mail for the user to send. False when the phone has no way to. */
export async function composeMail(recipient: string, subject = '', body = ''): Promise<boolean> {
  try {
    if (await isAvailableAsync()) {
      await composeAsync({ recipients: [recipient], subject, body });
      return true;
    }
  } catch {
    // A phone without a mail account may still have another app that takes the address.
  }
  const query = `subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
  return openUrl(`mailto:${encodeURIComponent(recipient)}?${query}`);
}
