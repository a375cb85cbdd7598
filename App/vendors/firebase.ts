import { hasPassed } from '../core/data.ts';
import { environment } from '../core/environment.ts';

// Analytics and the crash log are reached only through the service's native kit. A build without it is silent here.

export const firebaseAnalytics = {
  logEvent: async (_name: string, _properties?: Record<string, unknown>): Promise<void> => undefined,
  logScreenView: async (_screen: { screen_name: string; screen_class: string }): Promise<void> => undefined,
  setUserId: async (_id: string | null): Promise<void> => undefined,
  setUserProperties: async (_properties: Record<string, unknown>): Promise<void> => undefined,
};

/** Never throws. */
export const crashReporter = {
  log(line: string): void {
    if (environment.isDevOrStaging) console.debug(line);
  },
  recordError(error: unknown): void {
    if (environment.isDevOrStaging) console.debug('Recorded error', error);
  },
  setUserId(_id: string): void {},
  /** Ends the process: an error that nobody can catch does so on the phone. */
  crash(reason: unknown = new Error('Forced crash')): void {
    setTimeout(() => {
      throw reason;
    }, 0);
  },
};

let fetchedAt = 0;
let values: Record<string, string> = {};

/** Without the service's kit, values come as one JSON record from the address in `remoteConfigUrl`, if there is one. */
export const remoteConfig = {
  /** Values younger than `maxAge` seconds are kept. Rejects when the address does not answer with a record. */
  async fetchAndActivate(maxAge: number): Promise<void> {
    if (!environment.remoteConfigUrl || !hasPassed(maxAge * 1000, fetchedAt)) return;
    const response = await fetch(environment.remoteConfigUrl);
    const record: unknown = response.ok ? await response.json() : null;
    if (typeof record !== 'object' || !record) throw new Error(`Remote configuration answered ${response.status}`);
    values = Object.fromEntries(Object.entries(record).map(([key, value]) => [key, String(value)]));
    fetchedAt = Date.now();
  },
  getAll: (): Readonly<Record<string, string>> => values,
};

/** Links of the service that lead into the app. The service has ended; old links may still be about. */
export const dynamicLinks = {
  getInitialLink: async (): Promise<{ url: string } | null> => null,
  onLink:
    (_listener: (link: { url: string }) => void): (() => void) =>
    () =>
      undefined,
};
