// Adds to app.json what depends on the settings of the build.
import { readFileSync } from 'node:fs';
import { withOwnMainActivity } from './scripts/mainActivity.mjs';

const { env } = process;
const bundleId = env.EXPO_PUBLIC_BUNDLE_ID || 'app.vellarin';
const appGroup = env.EXPO_PUBLIC_IOS_GROUP_ID;

const scheme = [
  env.EXPO_PUBLIC_VELLARIN_DEEPLINK_SCHEME || 'vellarin',
  env.EXPO_PUBLIC_TOVRA_DEEPLINK_SCHEME || 'tovra',
  env.EXPO_PUBLIC_SOLANA_DEEPLINK_SCHEME || 'solana',
];

/** The links in the servers' mails lead to these sites, and phones open them in the app once the site agrees. */
const sites = [env.EXPO_PUBLIC_DOTCOM_URL, env.EXPO_PUBLIC_TOVRA_COM_URL, env.EXPO_PUBLIC_TOVRA_US_URL]
  .filter((site) => site?.startsWith('https://'))
  .map((site) => new URL(site));
const webLinks = JSON.parse(readFileSync(`${import.meta.dirname}/App/core/webLinks.json`, 'utf8'));
const webLinksOf = ({ host, pathname }) =>
  webLinks.map((path) => ({ scheme: 'https', host, pathPrefix: `${pathname.replace(/\/$/, '')}/${path}` }));

/** Code that comes over the air runs with all rights of the app: phones take it only with our signature. */
const updates = env.UPDATE_URL && {
  url: env.UPDATE_URL,
  // The app asks by itself, once it has told which deployment it belongs to.
  checkAutomatically: 'ON_ERROR_RECOVERY',
  codeSigningCertificate: env.UPDATE_CERTIFICATE,
  codeSigningMetadata: { keyid: 'main', alg: 'rsa-v1_5-sha256' },
};
if (updates && !updates.codeSigningCertificate)
  throw new Error('UPDATE_URL needs UPDATE_CERTIFICATE: unsigned updates are not installed');

/** An iPhone comes back from Google by the client's name, read backwards. */
const googleClient = env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID;
const googleSignIn = googleClient && [
  '@react-native-google-signin/google-signin',
  { iosUrlScheme: googleClient.split('.').reverse().join('.') },
];

export default ({ config }) => ({
  ...config,
  scheme,
  plugins: [...config.plugins, withOwnMainActivity, ...(googleSignIn ? [googleSignIn] : [])],
  ios: {
    ...config.ios,
    bundleIdentifier: bundleId,
    ...(env.BUILD_NUMBER && { buildNumber: env.BUILD_NUMBER }),
    associatedDomains: sites.map(({ host }) => `applinks:${host}`),
    ...(appGroup && { entitlements: { 'com.apple.security.application-groups': [appGroup] } }),
  },
  android: {
    ...config.android,
    package: bundleId,
    ...(env.BUILD_NUMBER && { versionCode: Number(env.BUILD_NUMBER) }),
    ...(env.GOOGLE_SERVICES_FILE && { googleServicesFile: env.GOOGLE_SERVICES_FILE }),
    // One for each site: within one, every path would count for every host.
    intentFilters: sites.map((site) => ({
      action: 'VIEW',
      autoVerify: true,
      category: ['BROWSABLE', 'DEFAULT'],
      data: webLinksOf(site),
    })),
  },
  ...(updates && { runtimeVersion: { policy: 'appVersion' }, updates }),
});
