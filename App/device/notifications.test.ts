import { expect, it, vi } from 'vitest';
import app from '../../app.json' with { type: 'json' };
import { onNotification, onPushToken } from './notifications.ts';

const phone = vi.hoisted(() => ({
  state: 'active',
  setNotificationHandler: vi.fn(),
  setNotificationChannelAsync: vi.fn(async () => null),
}));
vi.mock('./appState.ts', () => ({ getAppState: () => phone.state }));
vi.mock('expo-notifications', () => ({
  ...phone,
  AndroidImportance: { HIGH: 6 },
  addPushTokenListener: vi.fn(),
  getDevicePushTokenAsync: async () => ({ data: 'token' }),
  addNotificationReceivedListener: vi.fn(),
  addNotificationResponseReceivedListener: vi.fn(),
  getLastNotificationResponse: () => null,
}));

it.each([
  ['nothing while the app shows its own banner', 'active', 'BTC is above $70,000', false],
  ['an alert while something lies over the app', 'inactive', 'BTC is above $70,000', true],
  ['no message without a text', 'inactive', null, false],
])('the phone shows %s', async (_, state, title, isShown) => {
  onNotification(() => undefined);
  phone.state = state;
  const [{ handleNotification }] = phone.setNotificationHandler.mock.lastCall ?? [];
  expect(await handleNotification({ request: { content: { title, body: null } } })).toMatchObject({
    shouldShowBanner: isShown,
    shouldShowList: isShown,
    shouldPlaySound: isShown,
  });
});

it('on Android, pushes that name no channel find the one of the app from the first start on', () => {
  vi.stubEnv('EXPO_OS', 'android');
  onPushToken(() => undefined);
  vi.unstubAllEnvs();
  const [, settings] = app.expo.plugins.find(([name]) => name === 'expo-notifications') ?? [];
  const channel = (settings as { defaultChannel: string }).defaultChannel;
  expect(phone.setNotificationChannelAsync).toHaveBeenCalledWith(channel, expect.objectContaining({ importance: 6 }));
});
