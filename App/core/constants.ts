import { deviceInfo } from '../device/info';
import { environment } from './environment.ts';

const isIos = process.env.EXPO_OS === 'ios';
const isAndroid = process.env.EXPO_OS === 'android';
const TERMS_PATH = '/hc/en-us/articles/360021461173-Terms-of-Use-and-Privacy-Policy';

const hostOf = (address: string) => address.match(/^\w+:\/\/[^/]+/)?.[0];

/** The app's page in the store, where users rate it. Empty when not configured. */
export const APP_STORE_URL =
  isAndroid && environment.playStoreUrl
    ? `${hostOf(environment.playStoreUrl)}/store/apps/details?id=${encodeURIComponent(deviceInfo.bundleId)}`
    : environment.appStoreUrl;

/** Without an address of its own, the article is looked for in the help centre, then on the web site. */
export const DOTCOM_TERMS_URL =
  environment.termsUrl || `${hostOf(environment.helpCenterUrl) ?? environment.dotComUrl}${TERMS_PATH}`;

/** Follows the web site's address; "?theme=" and the theme's name come after it. */
export const DOTCOM_EXCHANGE_INTEGRATION_HOW_TO_GUIDE_PATH = '/webviews/exchange-integration/how-to-guide/';

const isProductionApp = deviceInfo.bundleId === environment.productionBundleId;
const { ios, iosProduction, android, androidProduction } = environment.updateKeys;
const iosKey = isProductionApp ? iosProduction : ios;
const androidKey = isProductionApp ? androidProduction : android;

/** Tells the over-the-air update service which of its deployments this build belongs to. */
export const CODEPUSH_KEY = isIos ? iosKey : androidKey;
