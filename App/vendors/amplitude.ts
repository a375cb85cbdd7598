import { randomUUID } from 'expo-crypto';
import { environment } from '../core/environment.ts';
import { deviceInfo } from '../device/info';
import { createBatch, postJson } from './batch.ts';

type Properties = Record<string, unknown>;

const ADDRESS = 'https://api2.amplitude.com/2/httpapi';
const { amplitudeKey } = environment;

const batch = createBatch<Properties>((events) => postJson(ADDRESS, { api_key: amplitudeKey, events }), 30);
let userId: string | undefined;

function add(event: Properties) {
  if (!amplitudeKey) return;
  batch.add({
    time: Date.now(),
    insert_id: randomUUID(),
    device_id: deviceInfo.uniqueId,
    user_id: userId,
    app_version: deviceInfo.appVersion,
    platform: process.env.EXPO_OS,
    os_version: deviceInfo.systemVersion,
    device_brand: deviceInfo.brand,
    device_model: deviceInfo.model,
    ...event,
  });
}

/** Silent without a key. Never throws. */
export const amplitude = {
  setUserId(id: string | null): void {
    userId = id ?? undefined;
  },
  /** `time` in milliseconds, when the event is not of now. */
  logEvent: (name: string, properties: Properties = {}, time = Date.now()): void =>
    add({ event_type: name, event_properties: properties, time }),
  setUserProperties: (properties: Properties): void =>
    add({ event_type: '$identify', user_properties: { $set: properties } }),
  addToUserProperty: (property: string, amount: number): void =>
    add({ event_type: '$identify', user_properties: { $add: { [property]: amount } } }),
  logRevenue: (productId: string, quantity: number, price: number): void =>
    add({ event_type: 'revenue_amount', productId, quantity, price, revenue: quantity * price }),
};
