import { clearInitialURL, getLinkingURL } from 'expo-linking';
import { Linking } from 'react-native';

/** Hands the address to whichever app takes it; the app's own come back through `onUrl`. False when none does. */
export const openUrl = async (url: string): Promise<boolean> => {
  if (!url) return false;
  return Linking.openURL(url).then(
    () => true,
    () => false,
  );
};

/** Opens the app's page in the phone's settings. False when that cannot be done. */
export const openSettings = (): Promise<boolean> =>
  Linking.openSettings().then(
    () => true,
    () => false,
  );

/** The link that started the app, or null. The phone would give it again after an update has started the app anew. */
export async function getInitialUrl(): Promise<string | null> {
  const url = getLinkingURL();
  clearInitialURL();
  return url;
}

/** Links that arrive while the app runs. Gives back what ends the listening. */
export function onUrl(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener('url', ({ url }) => {
    clearInitialURL();
    listener(url);
  });
  return () => subscription.remove();
}
