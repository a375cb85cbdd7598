import { getAdvertisingId, getTrackingPermissionsAsync } from 'expo-tracking-transparency';

/** What the exchange is told of a new device. */
export interface AdvertisingInfo {
  advertisingId: string;
  isAdTrackingLimited: boolean;
  /** iOS: the user's answer to the question whether they may be followed across apps. The app itself never asks it. */
  trackingPermission: 'unavailable' | 'limited' | 'denied' | 'granted';
}

const none: AdvertisingInfo = { advertisingId: '', isAdTrackingLimited: true, trackingPermission: 'unavailable' };

export async function getAdvertisingInfo(): Promise<AdvertisingInfo> {
  try {
    const { status } = await getTrackingPermissionsAsync();
    if (status !== 'granted') return { ...none, trackingPermission: status === 'denied' ? 'denied' : 'unavailable' };
    // Android always says so. Whoever has opted out there has no id.
    const advertisingId = getAdvertisingId() ?? '';
    return { advertisingId, isAdTrackingLimited: !advertisingId, trackingPermission: 'granted' };
  } catch {
    return none;
  }
}
