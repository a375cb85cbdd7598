import { environment } from '../core/environment.ts';

// The attribution service is reached only through its native kit. A build without it is silent here: no link arrives,
// and the install has no id.

/** Of this operating system; empty when not configured. */
export const AppsflyerKey =
  process.env.EXPO_OS === 'ios' ? environment.appsFlyerIosKey : environment.appsFlyerAndroidKey;

export interface DeepLinkResult {
  /** "FOUND" when there is a link. */
  deepLinkStatus: string;
  /** Resolved at the first start after the install. */
  isDeferred?: boolean;
  data?: {
    /** A referral code, a promo code, or a path of the app. */
    deep_link_value?: string;
    /** "referral", "promo", or anything else. */
    deep_link_sub1?: string;
    /** Medium, source and name of the campaign. */
    deep_link_sub2?: string;
    deep_link_sub3?: string;
    deep_link_sub4?: string;
  };
}

export interface InviteLink {
  brandDomain: string;
  channel: string;
  customerID: string;
  deep_link_sub1: string;
  deep_link_value: string;
  userParams: Record<string, string>;
}

export const appsFlyer = {
  setOneLinkCustomDomains(_domains: string[], _onSuccess: () => void, _onError: (error: unknown) => void): void {},
  setAppInviteOneLinkID(_id: string, _callback: () => void): void {},
  onInstallConversionData(_listener: () => void): void {},
  onAppOpenAttribution(_listener: () => void): void {},
  onDeepLink(_listener: (result: DeepLinkResult) => void): void {},
  /** A link that tells who invited whoever installs the app by it; empty when there is none. */
  generateInviteLink: async (_link: InviteLink): Promise<string> => '',
  updateServerUninstallToken(_token: string): void {},
  /** Of this install; empty when there is none. */
  getAppsFlyerUID: async (): Promise<string> => '',
};
