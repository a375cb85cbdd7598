/*
 * Checks the offline alert twice: first the middleware alone with a stubbed next, then the whole
 * app with a failing network. The browser's onLine flag is mocked in both, and alerts and banners
 * are read from where the web version keeps them.
 */
import { expect, it, vi } from 'vitest';
import { closeAlert, dismissAlert, getAlerts } from '../../device/alert.web.ts';
import { forgetBanner, getBanner } from '../../ui/banners/banner.ts';
import { getProfile } from '../auth/actions.ts';
import { RSAA } from '../requests/types.ts';
import { startApp } from '../store/startApp.ts';
import { offlineAlertMiddleware } from './offlineAlertMiddleware.ts';

it('says once that there is no connection, and again after it was closed', async () => {
  vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  const next = vi.fn();
  // Sends the requests in one go, waits a turn of the timers, and gives the number of buttons of
  // each open alert: [1] is one alert with one button.
  const request = async (count: number, record = {}) => {
    for (let sent = 0; sent < count; sent += 1)
      offlineAlertMiddleware({ dispatch: vi.fn(), getState: vi.fn() })(next)({ [RSAA]: record });
    await new Promise((resolve) => setTimeout(resolve));
    return getAlerts().map(({ buttons }) => buttons.length);
  };
  expect(await request(3)).toEqual([1]);
  // The alert does not hold requests back.
  expect(next).toHaveBeenCalledTimes(3);

  const [first] = getAlerts();
  if (first) closeAlert(first, first.buttons[0]);
  expect(getAlerts()).toEqual([]);
  // Quiet requests raise no alert even while offline.
  expect(await request(3, { isQuiet: () => true })).toEqual([]);
  expect(await request(1)).toEqual([1]);

  const [second] = getAlerts();
  // Closing without a button must also allow the next alert.
  if (second) dismissAlert(second);
  expect(await request(1)).toEqual([1]);
});

it('stands alone: no banner behind it says that something went wrong', async () => {
  const isOnline = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  forgetBanner();
  const { dispatch } = startApp(() => Promise.reject(new Error('Network request failed')));
  await dispatch(getProfile());
  await new Promise((resolve) => setTimeout(resolve));
  expect([getAlerts().length, getBanner()]).toEqual([1, undefined]);

  const [alert] = getAlerts();
  if (alert) dismissAlert(alert);
  // The same failure while online does bring the banner, which shows that being offline was what
  // held it back.
  isOnline.mockReturnValue(true);
  await dispatch(getProfile());
  await vi.waitFor(() => expect(getBanner()).toBeDefined());
});
