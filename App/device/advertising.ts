/** What the exchange is told of a new device. */
export interface AdvertisingInfo {
  advertisingId: string;
  isAdTrackingLimited: boolean;
  /** iOS: the user's answer to the question whether he may be followed across apps. */
  trackingPermission: 'unavailable' | 'limited' | 'denied' | 'granted';
}

/** The app asks nobody for this and carries no kit that reads it, so it counts as refused. */
export const getAdvertisingInfo = async (): Promise<AdvertisingInfo> => ({
  advertisingId: '',
  isAdTrackingLimited: true,
  trackingPermission: 'unavailable',
});
