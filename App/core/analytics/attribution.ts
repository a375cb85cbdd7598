/*
 * Connects the app to AppsFlyer and handles the campaign links it delivers. `preInitAppsFlyer`
 * registers the callbacks, and a link that arrives goes to `followDeepLink`, which opens a place
 * in the app, writes to the onboarding state, or does both. Attribution events take another way:
 * they go to Segment and Firebase.
 */
import { openUrl } from '../../device/links';
import { AppsflyerKey, appsFlyer, type DeepLinkResult } from '../../vendors/appsflyer.ts';
import { firebaseAnalytics } from '../../vendors/firebase.ts';
import { segmentClient } from '../../vendors/segment.ts';
import { environment } from '../environment.ts';
import { setOnboardingKey } from '../onboarding/actions.ts';
import { selectFromDeferredDeeplink } from '../onboarding/selectors.ts';
import type { Dispatch, GetState } from '../requests/types.ts';
import { AnalyticsLegacy, capture } from './AnalyticsLegacy.ts';

interface Store {
  dispatch: Dispatch;
  getState: GetState;
}

const openInApp = (path: string) => void openUrl(`${environment.tovraScheme}://${path}`);
/** The app's link handling decodes a code twice. */
const encodeTwice = (code: string) => encodeURIComponent(encodeURIComponent(code));

/** Takes a campaign's link to where it leads, and remembers who sent the user. */
export function followDeepLink({ deepLinkStatus, isDeferred, data = {} }: DeepLinkResult, store: Store): void {
  if (deepLinkStatus !== 'FOUND') return;
  const { deep_link_value: value, deep_link_sub1: kind } = data;

  if (value && kind === 'referral') {
    // A deferred link came through an install, so its code is stored for registration instead of
    // being opened.
    if (!isDeferred) {
      const isRegistering = selectFromDeferredDeeplink(store.getState());
      // The state is read when the link arrives, not when the timer ends.
      setTimeout(() => openInApp(isRegistering ? 'register' : `referral?code=${encodeTwice(value)}`), 500);
      // Invitations and promo codes return early, so their campaign isn't remembered.
      return;
    }
    store.dispatch(setOnboardingKey('firstOpenReferralCode', value));
    store.dispatch(setOnboardingKey('fromDeferredDeeplink', true));
  } else if (value && kind === 'promo') {
    openInApp(`promo?code=${encodeTwice(value)}`);
    return;
  } else if (value) openInApp(value);

  // Reached by deferred invitations, plain links and links without a value. A missing part leaves
  // the stored one as it was.
  const { deep_link_sub2: medium, deep_link_sub3: source, deep_link_sub4: campaign } = data;
  if (medium) store.dispatch(setOnboardingKey('utmMedium', medium));
  if (source) store.dispatch(setOnboardingKey('utmSource', source));
  if (campaign) store.dispatch(setOnboardingKey('utmCampaign', campaign));
}

const ignore = () => undefined;

export const appsFlyerClient = {
  AppsflyerKey,

  /** Call it once, as soon as there is a store. Without a key it does nothing. */
  preInitAppsFlyer(store: Store): void {
    if (!AppsflyerKey) return;
    // The setup shares one `capture`: a throw is recorded and skips the steps after it.
    capture(() => {
      appsFlyer.setOneLinkCustomDomains([environment.appsFlyerBrandedLink], ignore, (error) =>
        AnalyticsLegacy.logEvent('DEV_AppsFlyerSetCustomDomainError', { error: JSON.stringify(error) }),
      );
      appsFlyer.setAppInviteOneLinkID(environment.appsFlyerOneLinkId, ignore);
      appsFlyer.onInstallConversionData(ignore);
      appsFlyer.onAppOpenAttribution(ignore);
      appsFlyer.onDeepLink((result) => followDeepLink(result, store));
    });
  },

  // Firebase gets the names unchanged, so they must already consist of letters, digits and "_".
  logEvent(name: string, properties: Record<string, unknown> = {}): void {
    capture(() => segmentClient.track(name, { ...properties }));
    capture(() => firebaseAnalytics.logEvent(name, properties));
  },

  /** Lets the service notice when the app is removed. */
  registerDeviceToken(token: string): void {
    capture(() => appsFlyer.updateServerUninstallToken(token));
  },
};
