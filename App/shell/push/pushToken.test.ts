import { expect, test, vi } from 'vitest';
import { answer, startApp } from '../../core/store/startApp.ts';
import { forgetBanner, getBanner } from '../../ui/banners/banner.ts';
import { DeviceProxy } from './deviceProxy.ts';
import { PushNotificationManager } from './pushNotificationManager.ts';

test('a push token that did not get through is sent again at each return to the app, until it does', async () => {
  forgetBanner();
  const statuses = [500, 500, 200];
  const app = startApp(async () => answer({}, statuses.shift()));
  vi.spyOn(DeviceProxy.singleton, 'getToken').mockResolvedValue('token');
  PushNotificationManager.initialize(app);
  const comeBack = () => document.dispatchEvent(new Event('visibilitychange'));
  await vi.waitFor(() => {
    comeBack();
    expect(app.actions.at(-1)?.type).toBe('settings/SAVE_PUSH_TOKEN_SUCCESS');
  });
  comeBack();
  expect(app.actions.filter(({ type }) => type === 'settings/SAVE_PUSH_TOKEN_REQUEST')).toHaveLength(3);
  expect(getBanner()).toBeUndefined();
});
