import { expect, test, vi } from 'vitest';
import { environment } from '../../core/environment.ts';
import { answer, startApp } from '../../core/store/startApp.ts';
import { onUrl } from '../../device/links';
import { bannerEvent } from '../../ui/banners/banner.ts';
import { DeviceProxy } from './deviceProxy.ts';
import { kindOf, parseNotification } from './parseNotification.ts';
import { PushNotificationManager } from './pushNotificationManager.ts';

const extra = JSON.stringify({ title: 'T', message: 'M', deepLink: 'vellarin://coin/btc' });
test.each([
  [{ vellarinData: extra }, { title: 'T', message: 'M', deepLink: 'vellarin://coin/btc' }],
  [
    { message: { title: 'T', body: 'M' }, vellarinData: '{broken' },
    { title: 'T', message: 'M', deepLink: '' },
  ],
  [
    { title: '', data: { title: 'T', message: 'M', aps: { deepLink: 'x' }, notificationId: 7 } },
    { title: 'T', message: 'M', deepLink: 'x', notificationId: '7' },
  ],
  [
    { body: 'M', vellarinData: 'null' },
    { title: '', message: 'M', deepLink: '' },
  ],
])('reads %j', (raw, parsed) => expect(parseNotification(raw)).toMatchObject(parsed));

test.each([
  ['vellarin-staging://signals/123?x=1', { kind: 'signals', id: '123' }],
  ['VELLARIN://coin/abc', { kind: 'coin', id: 'abc' }],
  ['tovra://coin/abc', { kind: undefined }],
  ['', { kind: undefined }],
])('the link %j tells what it is about', (link, kind) => expect(kindOf(link)).toMatchObject(kind));

test('what arrives before the app is ready waits; then a banner leads on, and a tap opens at once', () => {
  const asked: string[] = [];
  const { dispatch, getState } = startApp(async (address) => {
    asked.push(new URL(address).pathname);
    return answer({});
  });
  const [opened, shown] = [vi.fn(), vi.fn()];
  onUrl(opened);
  bannerEvent.on(shown);
  const receive = (notification: object, userInteraction = false) =>
    DeviceProxy.singleton.receive({ ...notification, userInteraction, foreground: !userInteraction });

  receive({ deepLink: 'vellarin://coin/btc' }, true);
  expect(opened).not.toHaveBeenCalled();
  PushNotificationManager.initialize({ dispatch, getState });
  expect(opened).toHaveBeenLastCalledWith('vellarin://coin/btc');
  receive({ deepLink: `${environment.dotComUrl}/team/acme/signals/7` }, true);
  expect(opened).toHaveBeenLastCalledWith('tovra://signal?signalId=7');
  opened.mockClear();

  receive({ message: 'BTC is up', deepLink: 'vellarin://coin/eth' });
  expect(opened).not.toHaveBeenCalled();
  expect(shown).toHaveBeenLastCalledWith(expect.objectContaining({ message: 'BTC is up' }));
  shown.mock.lastCall?.[0].onPress();
  expect(opened).toHaveBeenLastCalledWith('vellarin://coin/eth');

  receive({ title: 'BTC is above $70,000', deepLink: 'vellarin://coin/btc' });
  expect(shown).toHaveBeenLastCalledWith(expect.objectContaining({ message: 'BTC is above $70,000' }));
  shown.mockClear();
  receive({ deepLink: 'vellarin://coin/btc' });
  receive({ data: { silent: true } });
  expect(shown).not.toHaveBeenCalled();

  receive({ message: 'its own words', deepLink: 'vellarin://signals/1' });
  expect(shown).toHaveBeenLastCalledWith(expect.objectContaining({ message: 'You have one new Signal!' }));
  expect(asked).toEqual([]);
  receive({ title: '3 transactions added' });
  return vi.waitFor(() => expect(asked).toEqual(['/api/v1/portfolios']));
});
