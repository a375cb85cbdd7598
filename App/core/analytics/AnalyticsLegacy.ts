/*
 * Passes the app's events, page views and user properties on to the outside analytics services.
 * Two objects share the work: one for the tracker, one for the exchange, which reports to Segment.
 * Calls to the services run inside `capture`, so a failure in one doesn't keep the next from its
 * turn. The page last viewed is module state, written by `logPageView` and read by `logEvent`.
 * Importing the module already reports the device's id.
 */
import { deviceInfo } from '../../device/info';
import { amplify } from '../../vendors/amplify.ts';
import { amplitude } from '../../vendors/amplitude.ts';
import { braze } from '../../vendors/braze.ts';
import { crashReporter, firebaseAnalytics } from '../../vendors/firebase.ts';
import { segmentClient } from '../../vendors/segment.ts';
import { HOME_PAGE_KEY } from './events.ts';

type Properties = Record<string, unknown>;

/** Calls an outside service. Whatever it throws or rejects with is recorded and never reaches the caller. */
export function capture(call: () => unknown): void {
  try {
    const result = call();
    // The `try` can't see a promise that rejects later, as nothing here awaits it.
    if (result instanceof Promise) result.catch(crashReporter.recordError);
  } catch (error) {
    crashReporter.recordError(error);
  }
}

/** Firebase takes letters, digits and "_" only, and 39 of them. Values stay as they are. */
const firebaseName = (name: string) => name.replace(/[^A-Za-z0-9_]/gu, '_').slice(0, 39);
/**
 * Names that become equal after cleaning collapse into one, and the later value wins.
 */
const withFirebaseNames = (properties: Properties) =>
  Object.fromEntries(Object.entries(properties).map(([key, value]) => [firebaseName(key), value]));

/**
 * Numbers and objects become texts, and null becomes the text "null" because its `typeof` is
 * "object". Booleans pass unchanged.
 */
function firebaseUserValue(value: unknown) {
  if (typeof value === 'number') return String(value);
  return typeof value === 'object' ? JSON.stringify(value) : value;
}

/**
 * "Profit/Loss Tab" goes out as "Profit_Loss_Tab". Cleaning happens inside the captured call, so
 * an error there is recorded too.
 */
function logToFirebase(name: string, properties: Properties) {
  capture(() => firebaseAnalytics.logEvent(firebaseName(name), withFirebaseNames(properties)));
}

/** Name of the last page viewed. */
let source: string = HOME_PAGE_KEY;

/** Records of the tracker half. Nothing here throws or waits. */
export const AnalyticsLegacy = {
  logEvent(name: string, properties?: Properties): void {
    // The spread comes last, so a `Source` given by the caller wins over the remembered page.
    const sent = { Source: source, ...properties };
    capture(() => amplitude.logEvent(name, sent));
    logToFirebase(name, sent);
  },

  // Adds no `Source`, and also tells Braze, which gets the name uncleaned.
  logTovraEvent(name: string, properties: Properties): void {
    capture(() => amplitude.logEvent(name, properties));
    logToFirebase(name, properties);
    capture(() => braze.logCustomEvent(name, properties));
  },

  logError(name: string, properties: Properties): void {
    capture(() => firebaseAnalytics.logEvent(firebaseName(name), properties));
  },

  logSearchEvent(name: string, attributes: Properties): void {
    capture(() => amplify.record({ name, attributes }));
  },

  /** Also makes the page the `Source` of later events. */
  logPageView(screen: string, properties?: Properties): void {
    // Set before the services are called, so later events name this page even if the calls fail.
    source = screen;
    // `Screen` stands after the spread, so a property of that name can't replace the page.
    capture(() => amplitude.logEvent('Page View', { ...properties, Screen: screen }));
    capture(() => firebaseAnalytics.logScreenView({ screen_name: screen, screen_class: screen }));
    capture(() => crashReporter.log(`PageView: ${screen}\n ${JSON.stringify(properties)}`));
  },

  logEventWithTimestamp(name: string, properties: Properties): void {
    capture(() => amplitude.logEvent(name, properties, Date.now()));
  },

  setUserId(id: string): void {
    capture(() => amplitude.setUserId(id));
    capture(() => firebaseAnalytics.setUserId(id));
  },

  setTovraUserMID(mid: string): void {
    capture(() => amplitude.setUserProperties({ mid }));
    capture(() => braze.changeUser(mid));
  },

  setUserProperties(properties: Properties): void {
    capture(() => amplitude.setUserProperties(properties));
    capture(() => {
      const texts = Object.entries(properties).map(([key, value]) => [firebaseName(key), firebaseUserValue(value)]);
      // The return hands the promise to `capture`; without it a rejection would go unrecorded.
      return firebaseAnalytics.setUserProperties(Object.fromEntries(texts));
    });
  },

  logRevenue(product: string, quantity: number, amount: number): void {
    capture(() => amplitude.logRevenue(product, quantity, amount));
  },

  addToUserProperty(property: string, amount: number): void {
    capture(() => amplitude.addToUserProperty(property, amount));
  },
};

/**
 * `app` comes last, so no caller can override it.
 */
const tagged = (properties?: Properties) => ({ ...properties, app: 'zaroriri' });

/** Records of the exchange half. */
export const TovraAnalytics = {
  trackEvent(name: string, properties?: Properties): void {
    capture(() => segmentClient.track(name, tagged(properties)));
  },
  trackScreen(screen: string, properties?: Properties): void {
    capture(() => segmentClient.screen(screen, tagged(properties)));
  },
  setTovraUserMID(id: string, traits?: Properties): void {
    capture(() => segmentClient.identify(id, traits));
  },
  forgetTovraUser(): void {
    capture(() => segmentClient.forgetUser());
  },
};

const deviceId = deviceInfo.uniqueId;
// Reaches Amplitude as "Device Token" and Firebase as "Device_Token".
AnalyticsLegacy.setUserProperties({ 'Device Token': deviceId });
capture(() => firebaseAnalytics.setUserProperties({ Device_ID: deviceId }));
// Crash reports go by device: `setUserId` above doesn't change this.
capture(() => crashReporter.setUserId(deviceId));
capture(() => crashReporter.log(`Device ID: ${deviceId}`));
