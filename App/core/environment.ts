// The one place that reads build-time settings. Metro replaces each `process.env.EXPO_PUBLIC_...` by its value, so
// every one must be written out. A missing key switches its service off, never the app; an empty one counts as missing.

const sandboxUrl = process.env.EXPO_PUBLIC_SANDBOX_URL || globalThis.location?.origin || '';

/** An address that begins with "/" counts from the sandbox's; in the browser that is the page's own, unless told. */
const address = (value: string) => (value.startsWith('/') ? `${sandboxUrl}${value}` : value);

const name = process.env.EXPO_PUBLIC_ENV_NAME || 'production';

export const environment = {
  name,
  /** Only such a build carries the development page and the gallery. */
  isDevelopment: name === 'development',
  /** Both let their user choose the production servers, and tell more when something goes wrong. */
  isDevOrStaging: /development|staging/i.test(name),
  bundleId: process.env.EXPO_PUBLIC_BUNDLE_ID || 'app.vellarin',
  productionBundleId: process.env.EXPO_PUBLIC_PRODUCTION_BUNDLE_ID || 'app.vellarin',

  dotComUrl: address(process.env.EXPO_PUBLIC_DOTCOM_URL || '/www'),
  platformApiUrl: address(process.env.EXPO_PUBLIC_PLATFORM_API_URL || '/platform'),
  platformWebSocketUrl: address(process.env.EXPO_PUBLIC_PLATFORM_WEBSOCKET_URL || '/platform').replace(/^http/, 'ws'),
  vfsMediaUrl: address(process.env.EXPO_PUBLIC_VFS_MEDIA_URL || '/media'),
  tovraComUrl: address(process.env.EXPO_PUBLIC_TOVRA_COM_URL || '/com'),
  tovraUsUrl: address(process.env.EXPO_PUBLIC_TOVRA_US_URL || '/us'),
  messariUrl: address(process.env.EXPO_PUBLIC_MESSARI_URL || '/messari'),
  /** The research vendor's own pages, the name by which they are known, and where coin teams write to. */
  messariWebUrl: address(process.env.EXPO_PUBLIC_MESSARI_WEB_URL || '/media/page/messari'),
  messariWebName: process.env.EXPO_PUBLIC_MESSARI_WEB_NAME || 'Messari',
  messariContact: process.env.EXPO_PUBLIC_MESSARI_CONTACT || '',
  translateUrl: address(process.env.EXPO_PUBLIC_TRANSLATE_URL || '/translate'),
  placeholderPictureUrl: address(process.env.EXPO_PUBLIC_PLACEHOLDER_PICTURE_URL || '/media/placeholder'),
  remoteConfigUrl: address(process.env.EXPO_PUBLIC_REMOTE_CONFIG_URL || ''),

  /** Where development and staging builds go when their user switches to the production servers. */
  production: {
    dotComUrl: process.env.EXPO_PUBLIC_PRODUCTION_DOTCOM_URL || '',
    platformApiUrl: process.env.EXPO_PUBLIC_PRODUCTION_PLATFORM_API_URL || '',
    platformWebSocketUrl: (process.env.EXPO_PUBLIC_PRODUCTION_PLATFORM_WEBSOCKET_URL || '').replace(/^http/, 'ws'),
    vfsMediaUrl: process.env.EXPO_PUBLIC_PRODUCTION_VFS_MEDIA_URL || '',
  },

  vellarinScheme: process.env.EXPO_PUBLIC_VELLARIN_DEEPLINK_SCHEME || 'vellarin',
  tovraScheme: process.env.EXPO_PUBLIC_TOVRA_DEEPLINK_SCHEME || 'tovra',
  solanaScheme: process.env.EXPO_PUBLIC_SOLANA_DEEPLINK_SCHEME || 'solana',
  appGroupId: process.env.EXPO_PUBLIC_IOS_GROUP_ID || '',

  helpCenterUrl: address(process.env.EXPO_PUBLIC_HELP_CENTER_URL || ''),
  japanHelpCenterUrl: address(process.env.EXPO_PUBLIC_JAPAN_HELP_CENTER_URL || ''),
  termsUrl: address(process.env.EXPO_PUBLIC_TERMS_URL || ''),
  /** The article about tokenized stocks. */
  equitiesHelpUrl: address(process.env.EXPO_PUBLIC_EQUITIES_HELP_URL || ''),
  /** The article about limits of deposits and withdrawals. */
  limitsHelpUrl: address(process.env.EXPO_PUBLIC_LIMITS_HELP_URL || ''),
  /** When money can be withdrawn that came from a bank or by card, and the article about withdrawals. */
  achDepositHelpUrl: address(process.env.EXPO_PUBLIC_ACH_DEPOSIT_HELP_URL || ''),
  cardDepositHelpUrl: address(process.env.EXPO_PUBLIC_CARD_DEPOSIT_HELP_URL || ''),
  withdrawalsHelpUrl: address(process.env.EXPO_PUBLIC_WITHDRAWALS_HELP_URL || ''),
  /** What it means to withdraw to approved addresses alone. */
  whitelistingHelpUrl: address(process.env.EXPO_PUBLIC_WHITELISTING_HELP_URL || ''),
  /** What wires can be sent in: on each platform. */
  wireHelpUrls: {
    TOVRA_COM: address(process.env.EXPO_PUBLIC_TOVRA_WIRE_HELP_URL || ''),
    TOVRA_US: address(process.env.EXPO_PUBLIC_TOVRA_US_WIRE_HELP_URL || ''),
  },
  /** Who pays out Australian dollars. */
  audPartnerUrl: address(process.env.EXPO_PUBLIC_AUD_PARTNER_URL || ''),
  /** What the small print of free coins says. */
  freeCoinHelpUrl: address(process.env.EXPO_PUBLIC_FREE_COIN_HELP_URL || ''),
  /** The festival that the exchange is a partner of: its terms, and where its NFTs can be seen. */
  festivalTermsUrl: address(process.env.EXPO_PUBLIC_FESTIVAL_TERMS_URL || ''),
  festivalNftUrl: address(process.env.EXPO_PUBLIC_FESTIVAL_NFT_URL || ''),
  /** Where the makers can be followed. */
  social: {
    twitterUrl: address(process.env.EXPO_PUBLIC_TWITTER_URL || ''),
    telegramUrl: address(process.env.EXPO_PUBLIC_TELEGRAM_URL || ''),
    redditUrl: address(process.env.EXPO_PUBLIC_REDDIT_URL || ''),
    blogUrl: address(process.env.EXPO_PUBLIC_BLOG_URL || ''),
    facebookUrl: address(process.env.EXPO_PUBLIC_FACEBOOK_URL || ''),
    instagramUrl: address(process.env.EXPO_PUBLIC_INSTAGRAM_URL || ''),
  },
  /** What new users of the exchange agree to: on each platform, and in Japan. */
  legal: {
    international: {
      terms: address(process.env.EXPO_PUBLIC_TOVRA_TERMS_URL || ''),
      privacy: address(process.env.EXPO_PUBLIC_TOVRA_PRIVACY_URL || ''),
    },
    us: {
      terms: address(process.env.EXPO_PUBLIC_TOVRA_US_TERMS_URL || ''),
      privacy: address(process.env.EXPO_PUBLIC_TOVRA_US_PRIVACY_URL || ''),
    },
    japan: {
      terms: address(process.env.EXPO_PUBLIC_TOVRA_JP_TERMS_URL || ''),
      privacy: address(process.env.EXPO_PUBLIC_TOVRA_JP_PRIVACY_URL || ''),
    },
  },
  /** The exchange's web sites: how their users call them, and where they tell of the API. */
  tovraSites: {
    TOVRA_COM: {
      name: process.env.EXPO_PUBLIC_TOVRA_SITE_NAME || 'Tovra',
      apiDocsUrl: address(process.env.EXPO_PUBLIC_TOVRA_API_DOCS_URL || ''),
    },
    TOVRA_US: {
      name: process.env.EXPO_PUBLIC_TOVRA_US_SITE_NAME || 'Tovra US',
      apiDocsUrl: address(process.env.EXPO_PUBLIC_TOVRA_US_API_DOCS_URL || ''),
    },
  },
  /** Where transactions can be looked up. One site knows several chains, Bitcoin among them. */
  explorers: {
    general: address(process.env.EXPO_PUBLIC_EXPLORER_URL || ''),
    arbitrum: address(process.env.EXPO_PUBLIC_ARBITRUM_EXPLORER_URL || ''),
    bep2: address(process.env.EXPO_PUBLIC_BEP2_EXPLORER_URL || ''),
    bsc: address(process.env.EXPO_PUBLIC_BSC_EXPLORER_URL || ''),
    ethereum: address(process.env.EXPO_PUBLIC_ETHEREUM_EXPLORER_URL || ''),
    fantom: address(process.env.EXPO_PUBLIC_FANTOM_EXPLORER_URL || ''),
    heco: address(process.env.EXPO_PUBLIC_HECO_EXPLORER_URL || ''),
    omni: address(process.env.EXPO_PUBLIC_OMNI_EXPLORER_URL || ''),
    polkadot: address(process.env.EXPO_PUBLIC_POLKADOT_EXPLORER_URL || ''),
    polygon: address(process.env.EXPO_PUBLIC_POLYGON_EXPLORER_URL || ''),
    solana: address(process.env.EXPO_PUBLIC_SOLANA_EXPLORER_URL || ''),
    tomo: address(process.env.EXPO_PUBLIC_TOMO_EXPLORER_URL || ''),
    tron: address(process.env.EXPO_PUBLIC_TRON_EXPLORER_URL || ''),
  },
  requestCoinUrl: address(process.env.EXPO_PUBLIC_REQUEST_COIN_URL || '/www/coin-requests'),
  appStoreUrl: process.env.EXPO_PUBLIC_APP_STORE_URL || '',
  playStoreUrl: process.env.EXPO_PUBLIC_PLAY_STORE_URL || '',

  bypassCaptcha: process.env.EXPO_PUBLIC_BYPASS_CAPTCHA === 'true',
  recaptchaSiteKey: process.env.EXPO_PUBLIC_RECAPTCHA_SITE_KEY || '',
  /** Google's console calls the site "example.com"; a page needs the whole address to stand there. */
  recaptchaDomain: (process.env.EXPO_PUBLIC_RECAPTCHA_DOMAIN || '').replace(/^(?!https?:)(?=.)/, 'https://'),
  recaptchaTovraSiteKey: process.env.EXPO_PUBLIC_RECAPTCHA_TOVRA_SITE_KEY || '',
  googleWebClientId: process.env.EXPO_PUBLIC_GOOGLE_WEBCLIENT_ID || '',
  googleIosClientId: process.env.EXPO_PUBLIC_GOOGLE_IOS_CLIENT_ID || undefined,
  /** The name under which Apple knows the Android app. */
  appleServiceId: process.env.EXPO_PUBLIC_APPLE_SERVICE_ID || '',
  /** Finds addresses while somebody types one. */
  placesUrl: address(process.env.EXPO_PUBLIC_PLACES_URL || 'https://places.googleapis.com'),
  placesKey: process.env.EXPO_PUBLIC_PLACES_KEY || '',
  /** The exchange's web site: Japanese users prove there who they are, and payments lead back to it. */
  tovraWebUrl: address(process.env.EXPO_PUBLIC_TOVRA_WEB_URL || ''),
  /** That of its American platform, which also cuts pictures of NFTs to size. */
  tovraUsWebUrl: address(process.env.EXPO_PUBLIC_TOVRA_US_WEB_URL || ''),
  /** Another marketplace, which shows NFTs that lie on Ethereum. */
  nftMarketUrl: address(process.env.EXPO_PUBLIC_NFT_MARKET_URL || ''),
  /** The site on which Stripe looks at documents and faces. */
  stripeIdentityUrl: address(process.env.EXPO_PUBLIC_STRIPE_IDENTITY_URL || ''),
  /** The page on which people link their bank. */
  plaidLinkUrl: address(process.env.EXPO_PUBLIC_PLAID_LINK_URL || 'https://cdn.plaid.com/link/v2/stable/link.html'),
  /** What the payment services do with their users' data, and what open banking asks them to agree to. */
  paymentProviderPrivacyUrl: address(process.env.EXPO_PUBLIC_PAYMENT_PROVIDER_PRIVACY_URL || ''),
  openBankingTermsUrl: address(process.env.EXPO_PUBLIC_OPEN_BANKING_TERMS_URL || ''),
  /** The gateway that leads to the user's own bank, and the exchange's account there. */
  openBanking: {
    url: address(process.env.EXPO_PUBLIC_OPEN_BANKING_URL || ''),
    merchantId: process.env.EXPO_PUBLIC_OPEN_BANKING_MERCHANT_ID || '',
    merchantSiteId: process.env.EXPO_PUBLIC_OPEN_BANKING_MERCHANT_SITE_ID || '',
  },
  /** In whose name the exchange holds its Japanese bank account, as the bank writes it. */
  japanAccountHolder: process.env.EXPO_PUBLIC_JAPAN_ACCOUNT_HOLDER || '',
  /** Where pages stand in for captchas, Google and Apple; empty when they answer themselves. */
  vendorPagesUrl: address(process.env.EXPO_PUBLIC_VENDOR_PAGES_URL || ''),
  translateKey: process.env.EXPO_PUBLIC_TRANSLATE_KEY || '',

  segmentIosKey: process.env.EXPO_PUBLIC_SEGMENT_CLIENT_IOS_WRITE_KEY || '',
  segmentAndroidKey: process.env.EXPO_PUBLIC_SEGMENT_CLIENT_ANDROID_WRITE_KEY || '',
  appsFlyerIosKey: process.env.EXPO_PUBLIC_APPSFLYER_IOS_KEY || '',
  appsFlyerAndroidKey: process.env.EXPO_PUBLIC_APPSFLYER_ANDROID_KEY || '',
  appsFlyerBrandedLink: process.env.EXPO_PUBLIC_APPSFLYER_BRANDED_LINK || '',
  appsFlyerOneLinkId: process.env.EXPO_PUBLIC_APPSFLYER_ONELINK_ID || '',
  amplitudeKey: process.env.EXPO_PUBLIC_AMPLITUDE_API_KEY || '',
  amplifyPoolId: process.env.EXPO_PUBLIC_AMPLIFY_COGNITO_IDENTITY_POOL_ID || '',
  amplifyAppId: process.env.EXPO_PUBLIC_AMPLIFY_APP_ID || '',
  sardineTovraClientId: process.env.EXPO_PUBLIC_SARDINE_TOVRA_CLIENT_ID || '',
  sardineTovraUsClientId: process.env.EXPO_PUBLIC_SARDINE_TOVRA_US_CLIENT_ID || '',

  updateKeys: {
    ios: process.env.EXPO_PUBLIC_UPDATE_KEY_IOS || '',
    iosProduction: process.env.EXPO_PUBLIC_UPDATE_KEY_IOS_PRODUCTION || '',
    android: process.env.EXPO_PUBLIC_UPDATE_KEY_ANDROID || '',
    androidProduction: process.env.EXPO_PUBLIC_UPDATE_KEY_ANDROID_PRODUCTION || '',
  },
} as const;
