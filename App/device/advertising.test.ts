import { getAdvertisingIdAsync } from 'expo-tracking-transparency';
import { expect, test, vi } from 'vitest';
import { getAdvertisingInfo } from './advertising.ts';

vi.mock('expo-tracking-transparency', () => ({ getAdvertisingIdAsync: vi.fn() }));

test.each([
  ['id', false],
  [null, true],
])('with the advertising id %j, tracking is limited: %j', async (id, isAdTrackingLimited) => {
  vi.mocked(getAdvertisingIdAsync).mockResolvedValue(id);
  expect(await getAdvertisingInfo()).toEqual({ advertisingId: id ?? '', isAdTrackingLimited });
});
