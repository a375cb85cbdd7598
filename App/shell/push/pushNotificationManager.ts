import { AnalyticsLegacy } from '../../core/analytics/AnalyticsLegacy.ts';
import { appsFlyerClient } from '../../core/analytics/attribution.ts';
import { selectAlphaLoggingModeEnabled } from '../../core/appSettings/selectors.ts';
import { unasked } from '../../core/requests/exchange.ts';
import type { Dispatch, GetState } from '../../core/requests/types.ts';
import { savePushToken } from '../../core/settings/actions.ts';
import { getAppState, onAppStateChange } from '../../device/appState.ts';
import type { RawNotification } from '../../device/notifications';
import { getSignals } from '../../news/signals/actions.ts';
import { getPortfolios } from '../../track/portfolios/actions.ts';
import { showVLBanner } from '../../ui/banners/banner.ts';
import { LocaleManager } from '../../ui/locale/LocaleManager.ts';
import { mainNav } from '../open/mainNav.ts';
import { openLink } from '../open/openLink.ts';
import { DeviceProxy } from './deviceProxy.ts';
import { kindOf, type ParsedNotification, parseNotification } from './parseNotification.ts';

interface Store {
  dispatch: Dispatch;
  getState: GetState;
}

async function openDeepLink(deepLink: string) {
  if (deepLink && !(await openLink(deepLink))) console.warn('An error occurred');
}

/** Links to new signals lead nowhere by themselves, so that one which only arrives changes no screen. */
function openTapped(deepLink: string) {
  const { kind, id } = kindOf(deepLink);
  if (kind === 'signals' && id) mainNav.navigate('Single Signal View', { signalId: id });
  else void openDeepLink(deepLink);
}

/** Started when there is a navigator, so that a tapped notification finds a place to open. */
export class PushNotificationManager {
  private static instance: PushNotificationManager | null = null;
  private readonly store: Store;

  static get singleton() {
    return PushNotificationManager.instance;
  }

  static initialize(store: Store): PushNotificationManager {
    if (PushNotificationManager.instance) {
      console.warn('PushNotificationManager is already initialized');
      return PushNotificationManager.instance;
    }
    PushNotificationManager.instance = new PushNotificationManager(store);
    return PushNotificationManager.instance;
  }

  private constructor(store: Store) {
    this.store = store;
    DeviceProxy.singleton.registerOnNotificationHandler((notification) => this.handle(notification));
    DeviceProxy.singleton.getToken().then((token) => {
      void this.sendToken(token);
      appsFlyerClient.registerDeviceToken(token);
    });
  }

  /** Without it no alert arrives, and nobody would know why: what has failed is sent again at the next return to the app. */
  private async sendToken(token: string) {
    const { error } = await this.store.dispatch(unasked(savePushToken(token)));
    if (!error) return;
    const stop = onAppStateChange((state) => {
      if (state !== 'active') return;
      stop();
      void this.sendToken(token);
    });
  }

  private handle(raw: RawNotification) {
    if (!raw) return;
    if (selectAlphaLoggingModeEnabled(this.store.getState()))
      AnalyticsLegacy.logEvent('DEV_Alpha_Notification_Received', { notification: JSON.stringify(raw, null, 2) });
    const notification = parseNotification(raw);
    if (raw.userInteraction || !raw.foreground) this.open(notification, raw.userInteraction);
    else this.receive(notification);
  }

  private open({ coinSymbol, deepLink, notificationId }: ParsedNotification, isTapped: boolean) {
    const { kind, id } = kindOf(deepLink);
    const facts = { 'App State': getAppState(), 'Notification ID': notificationId };
    if (kind === 'signals') this.store.dispatch(getSignals({ limit: 50 }));
    if (isTapped && kind === 'signals')
      AnalyticsLegacy.logEvent('Push Notification Interacted', {
        ...facts,
        'Coin Ticker': coinSymbol,
        'Signal ID': id,
        Type: 'signal',
      });
    if (isTapped && kind === 'coin')
      AnalyticsLegacy.logEvent('Push Notification Interacted', { ...facts, 'Coin ID': id, Type: 'price alert' });
    if (isTapped) openTapped(deepLink);
    else void openDeepLink(deepLink);
  }

  private receive({ deepLink, message, title }: ParsedNotification) {
    const { kind } = kindOf(deepLink);
    const text = title || message;
    // A server that imported transactions says so only in words.
    if (!kind && text.includes('transactions added')) this.store.dispatch(getPortfolios());
    const texts = { signals: LocaleManager.singleton.tLegacy('signal_new_banner'), coin: message || title };
    const shown = kind ? texts[kind] : text;
    // While something lies over the app, the phone shows it. Android also hands over what is not meant to be read.
    if (shown && getAppState() === 'active') showVLBanner({ message: shown, onPress: () => openTapped(deepLink) });
  }
}
