import { expect, it, vi } from 'vitest';
import { onNotification } from './notifications.ts';

const phone = vi.hoisted(() => ({ state: 'active', setNotificationHandler: vi.fn() }));
vi.mock('./appState.ts', () => ({ getAppState: () => phone.state }));
vi.mock('expo-notifications', () => ({
  setNotificationHandler: phone.setNotificationHandler,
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
