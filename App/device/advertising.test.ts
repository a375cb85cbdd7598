import { getAdvertisingId } from 'expo-tracking-transparency';
import { expect, test, vi } from 'vitest';
import { getAdvertisingInfo } from './advertising.ts';

vi.mock('expo-tracking-transparency', () => ({
  // What Android says whatever the user has chosen.
  getTrackingPermissionsAsync: async () => ({ status: 'granted' }),
  getAdvertisingId: vi.fn(),
}));

test.each([
  ['id', false],
  [null, true],
])('with the advertising id %j, tracking is limited: %j', async (id, isAdTrackingLimited) => {
  vi.mocked(getAdvertisingId).mockReturnValue(id);
  expect(await getAdvertisingInfo()).toMatchObject({ advertisingId: id ?? '', isAdTrackingLimited });
});
