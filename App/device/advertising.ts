import { getAdvertisingIdAsync } from 'expo-tracking-transparency';

/** What the exchange is told of a new device. */
export interface AdvertisingInfo {
  advertisingId: string;
  isAdTrackingLimited: boolean;
}

const none: AdvertisingInfo = { advertisingId: '', isAdTrackingLimited: true };

export async function getAdvertisingInfo(): Promise<AdvertisingInfo> {
  // iPhones give the id to apps that have asked their user, which this one never does. Nor may it look up the answer:
  // that ends an app without a text for the question.
  if (process.env.EXPO_OS === 'ios') return none;
  try {
    // Whoever has opted out has no id.
    const advertisingId = (await getAdvertisingIdAsync()) ?? '';
    return { advertisingId, isAdTrackingLimited: !advertisingId };
  } catch {
    return none;
  }
}
