import { startActivityAsync } from 'expo-intent-launcher';

export const FLAG_ACTIVITY_NEW_TASK = 0x10000000;
const FLAG_ACTIVITY_REQUIRE_NON_BROWSER = 0x400;

/** Opens a web address in the app that claims it for its own. Rejects when none does: only Android can tell. */
export const UniversalLinks = {
  async openURL(url: string): Promise<void> {
    if (process.env.EXPO_OS !== 'android') throw new Error('Nobody to ask');
    const flags = FLAG_ACTIVITY_NEW_TASK | FLAG_ACTIVITY_REQUIRE_NON_BROWSER;
    await startActivityAsync('android.intent.action.VIEW', { data: url, flags });
  },
};
