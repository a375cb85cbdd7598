import { globSync, readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';

// What the sandbox's builds are told beside its address. Services without a key are silent: for one that the sandbox
// stands in for, its key and the address of the sandbox's page belong here.
const settings = {
  EXPO_PUBLIC_REMOTE_CONFIG_URL: '/remote-config',
  EXPO_PUBLIC_HELP_CENTER_URL: '/media/page/help/',
  EXPO_PUBLIC_JAPAN_HELP_CENTER_URL: '/media/page/help-japan/',
  EXPO_PUBLIC_TERMS_URL: '/media/page/terms',
  EXPO_PUBLIC_EQUITIES_HELP_URL: '/media/page/help/equities',
  EXPO_PUBLIC_LIMITS_HELP_URL: '/media/page/help/limits',
  EXPO_PUBLIC_ACH_DEPOSIT_HELP_URL: '/media/page/help/bank-deposits',
  EXPO_PUBLIC_CARD_DEPOSIT_HELP_URL: '/media/page/help/card-deposits',
  EXPO_PUBLIC_WITHDRAWALS_HELP_URL: '/media/page/help/withdrawals',
  EXPO_PUBLIC_WHITELISTING_HELP_URL: '/media/page/help/approved-addresses',
  EXPO_PUBLIC_TOVRA_WIRE_HELP_URL: '/media/page/help/wires',
  EXPO_PUBLIC_TOVRA_US_WIRE_HELP_URL: '/media/page/help-us/wires',
  EXPO_PUBLIC_AUD_PARTNER_URL: '/media/page/australian-payments',
  EXPO_PUBLIC_FREE_COIN_HELP_URL: '/media/page/help/free-coins',
  EXPO_PUBLIC_FESTIVAL_TERMS_URL: '/media/page/festival/bloom-terms',
  EXPO_PUBLIC_FESTIVAL_NFT_URL: '/media/page/festival/bloom',
  EXPO_PUBLIC_TWITTER_URL: '/media/page/social/twitter',
  EXPO_PUBLIC_TELEGRAM_URL: '/media/page/social/telegram',
  EXPO_PUBLIC_REDDIT_URL: '/media/page/social/reddit',
  EXPO_PUBLIC_BLOG_URL: '/media/page/social/blog',
  EXPO_PUBLIC_FACEBOOK_URL: '/media/page/social/facebook',
  EXPO_PUBLIC_INSTAGRAM_URL: '/media/page/social/instagram',
  EXPO_PUBLIC_TOVRA_TERMS_URL: '/media/page/tovra/terms',
  EXPO_PUBLIC_TOVRA_PRIVACY_URL: '/media/page/tovra/privacy',
  EXPO_PUBLIC_TOVRA_US_TERMS_URL: '/media/page/tovra-us/terms',
  EXPO_PUBLIC_TOVRA_US_PRIVACY_URL: '/media/page/tovra-us/privacy',
  EXPO_PUBLIC_TOVRA_JP_TERMS_URL: '/media/page/tovra-jp/terms',
  EXPO_PUBLIC_TOVRA_JP_PRIVACY_URL: '/media/page/tovra-jp/privacy',
  EXPO_PUBLIC_TOVRA_SITE_NAME: 'tovra.example',
  EXPO_PUBLIC_TOVRA_API_DOCS_URL: '/media/page/tovra/api#rest-api',
  EXPO_PUBLIC_TOVRA_US_SITE_NAME: 'us.tovra.example',
  EXPO_PUBLIC_TOVRA_US_API_DOCS_URL: '/media/page/tovra-us/api#rest-api',
  EXPO_PUBLIC_ETHEREUM_EXPLORER_URL: '/media/page/explorer/ethereum',
  EXPO_PUBLIC_SOLANA_EXPLORER_URL: '/media/page/explorer/solana',
  EXPO_PUBLIC_VENDOR_PAGES_URL: '/com/vendors',
  EXPO_PUBLIC_PLACES_URL: '/places',
  EXPO_PUBLIC_PLACES_KEY: 'sandbox',
  EXPO_PUBLIC_TOVRA_WEB_URL: '/com',
  EXPO_PUBLIC_TOVRA_US_WEB_URL: '/us',
  EXPO_PUBLIC_NFT_MARKET_URL: '/media/page/nft-market',
  EXPO_PUBLIC_STRIPE_IDENTITY_URL: '/com/vendors/identity',
  EXPO_PUBLIC_PLAID_LINK_URL: '/com/vendors/plaid',
  EXPO_PUBLIC_PAYMENT_PROVIDER_PRIVACY_URL: '/media/page/payments/privacy',
  EXPO_PUBLIC_OPEN_BANKING_TERMS_URL: '/media/page/open-banking/terms',
  EXPO_PUBLIC_OPEN_BANKING_URL: '/com/open-banking',
  EXPO_PUBLIC_OPEN_BANKING_MERCHANT_ID: 'sandbox',
  EXPO_PUBLIC_OPEN_BANKING_MERCHANT_SITE_ID: 'sandbox',
  EXPO_PUBLIC_JAPAN_ACCOUNT_HOLDER: 'サンドボックス（カ',
  EXPO_PUBLIC_RECAPTCHA_SITE_KEY: 'sandbox',
  EXPO_PUBLIC_RECAPTCHA_TOVRA_SITE_KEY: 'sandbox',
  EXPO_PUBLIC_GOOGLE_WEBCLIENT_ID: 'sandbox',
};

/** The phones' bundles know the sandbox by this name: each walk in phones/ has one of its own, and puts its address there. */
export const sandboxAddress = 'http://sandbox.test';

/** Whatever the .env files say holds, unless the build does not read them. */
export function sandboxSettings({ dotenv = true } = {}) {
  const own = dotenv ? globSync('.env*', { exclude: (file) => file === '.env.example' }) : [];
  const said = Object.assign({}, ...own.map((file) => parseEnv(readFileSync(file, 'utf8'))));
  return Object.fromEntries(Object.entries(settings).filter(([key]) => !said[key]));
}
