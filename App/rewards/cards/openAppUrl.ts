import { Linking } from 'react-native';

/** Opens another app at its own link, or the web address where that app is missing. */
export async function openAppUrl(appLink: string, webAddress: string): Promise<void> {
  try {
    const hasApp = !!appLink && (await Linking.canOpenURL(appLink));
    await Linking.openURL(hasApp ? appLink : webAddress);
  } catch (error) {
    console.log('An error occurred', error);
  }
}
