import type { Transport } from '../requests/types.ts';

export const STATE_KEY = 'config';

export const types = {
  CONFIGURE_APP: 'config/CONFIGURE_APP',
  INJECT_CUSTOM_FETCH: 'config/INJECT_CUSTOM_FETCH',
} as const;

/** Decides whether and how to call the transport that the request would otherwise have used. */
export type CustomFetch = (address: string, options: RequestInit, next: Transport) => Response | Promise<Response>;

/** Lives in memory only: every start fills it anew, before the first screen. */
export interface State {
  platformApiUrl: string;
  platformWebSocketUrl: string;
  dotComUrl: string;
  vfsMediaBaseUrl: string;
  clientBuildNumber: string;
  clientVersion: string;
  /** The device's language and country, like "en-US". */
  locale: string;
  customFetch: CustomFetch | null;
  /** Milliseconds. */
  registrationRetryCooldown: number;
  registrationRetryLimit: number;
  registrationThresholdForWipingAccessToken: number;
}
